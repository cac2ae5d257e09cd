export type ListSection<Row> = {
  readonly id: string
  readonly data: readonly Row[]
  /** The platform's list names its rows by it. */
  readonly keyExtractor: (row: unknown, index: number) => string
}

/** Rows in sections. A screen replaces it when a row changes; rows that stay the same are kept. */
export type ListData<Row> = {
  readonly sections: readonly ListSection<Row>[]
}

/** The section of a list without sections; it has no header. */
export const ONLY_SECTION = 's1'

type Names = { readonly key?: unknown; readonly id?: unknown; readonly Id?: unknown }

/** A record that came twice gets two keys: under one for both, a deleted row would stay. */
function keysOf(rows: readonly unknown[]): readonly string[] {
  const counts = new Map<string, number>()
  return rows.map((row, index) => {
    const { key, id, Id }: Names = Object(row)
    const name = String(key ?? id ?? Id ?? `#${index}`)
    const count = counts.get(name) ?? 0
    counts.set(name, count + 1)
    return `${count}:${name}`
  })
}

function sectionOf<Row>(id: string, data: readonly Row[]): ListSection<Row> {
  let keys: readonly string[] | undefined
  return { id, data, keyExtractor: (_, index) => (keys ??= keysOf(data))[index] ?? String(index) }
}

export const rowsOf = <Row>(rows: readonly Row[]): ListData<Row> => ({
  sections: [sectionOf(ONLY_SECTION, rows)],
})

/** One section a list, named "0", "1" and so on. An empty list keeps its header: it is folded. */
export const sectionsOf = <Row>(lists: readonly (readonly Row[])[]): ListData<Row> => ({
  sections: lists.map((data, index) => sectionOf(String(index), data)),
})

export const countRows = (sections: readonly { readonly data: readonly unknown[] }[]): number =>
  sections.reduce((count, section) => count + section.data.length, 0)
