/** The offset closest to a position; a tie goes to the lower index. */
export function nearestIndex(offsets: readonly number[], position: number) {
  const distances = offsets.map((offset) => Math.abs(offset - position));
  return Math.max(0, distances.indexOf(Math.min(...distances)));
}
