type Pair<Figures> = { readonly app: Figures; readonly bare: Figures }

export async function repeat<T>(runs: number, measure: () => Promise<T>): Promise<T[]> {
  const results: T[] = []
  while (results.length < runs) results.push(await measure())
  return results
}

/** Picks one figure out of all runs, for a row of the table. */
export const figuresOf =
  <Figures>(runs: readonly Pair<Figures>[]) =>
  (name: keyof Figures) => ({
    app: runs.map(({ app }) => app[name]),
    bare: runs.map(({ bare }) => bare[name]),
  })
