/**
 * The rows held, with a further page. A page can come twice, and a row can have moved on to it
 * meanwhile: one that is held is replaced where it stands.
 */
export function mergeById<T>(
  held: readonly T[],
  page: readonly T[],
  idOf: (row: T) => unknown,
): readonly T[] {
  const rows = new Map(held.map(row => [String(idOf(row)), row]))
  for (const row of page) rows.set(String(idOf(row)), row)
  return [...rows.values()]
}
