/** Shows the current bottom tray; drawn once, over the navigator. */
export function BottomTray() {
  return null;
}
