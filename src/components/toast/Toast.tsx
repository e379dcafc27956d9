/** Shows the current toast; drawn once, over everything else. */
export function Toast() {
  return null;
}
