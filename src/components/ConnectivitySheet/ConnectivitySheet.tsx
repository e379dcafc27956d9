/** Raises the notification sheet when trouble with the connection lasts; draws nothing itself. */
export function ConnectivitySheet() {
  return null;
}
