/** Tables are keyed, so that `/control/state` can change one row. */
export const byId = <Row extends { id: string }>(rows: Row[]): Record<string, Row> =>
  Object.fromEntries(rows.map((row) => [row.id, row]));

/** The row that another one names. A wrong id in a patched state is told, not answered with null. */
export function rowOf<Row>(table: Record<string, Row>, id: string): Row {
  const row = table[id];
  if (!row) throw new Error(`The state has no row "${id}"`);
  return row;
}
