export type ListSection<Row> = {
  readonly id: string
  readonly data: readonly Row[]
}

/** Rows in sections. A screen replaces it when a row changes; rows that stay the same are kept. */
export type ListData<Row> = {
  readonly sections: readonly ListSection<Row>[]
}

/** The section of a list without sections; it has no header. */
export const ONLY_SECTION = 's1'

export const rowsOf = <Row>(rows: readonly Row[]): ListData<Row> => ({
  sections: [{ id: ONLY_SECTION, data: rows }],
})

/** One section a list, named "0", "1" and so on. An empty list keeps its header: it is folded. */
export const sectionsOf = <Row>(lists: readonly (readonly Row[])[]): ListData<Row> => ({
  sections: lists.map((data, index) => ({ id: String(index), data })),
})

export const countRows = (sections: readonly { readonly data: readonly unknown[] }[]): number =>
  sections.reduce((count, section) => count + section.data.length, 0)
