/** The screen of the route "IsiModalScreen": shows the current full-height tray. */
export function ISIModalScreen() {
  return null;
}
