/** The same rows in the same order, each in its newer version if there is one. */
export function replaceById<Row extends { id: string }>(
  rows: readonly Row[],
  newer: readonly Row[],
): Row[] {
  const byId = new Map(newer.map((row) => [row.id, row]));
  return rows.map((row) => byId.get(row.id) ?? row);
}
