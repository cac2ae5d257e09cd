import { countRows, ONLY_SECTION, type ListData, type ListSection } from './listData'

/** What the screen says of its pages; a screen without pages leaves both numbers out. */
type Paging = {
  readonly currentPage?: number | null
  readonly totalPage?: number | null
  /** Only `false` says that no load runs. */
  readonly isFetching?: boolean
}

export function hasNothingToShow({ sections }: ListData<unknown>, { isFetching }: Paging): boolean {
  const [first] = sections
  const empty = !first || (first.id === ONLY_SECTION && countRows(sections) === 0)
  return empty && isFetching === false
}

export const mayLoadNext = ({ currentPage, totalPage, isFetching }: Paging): boolean =>
  isFetching === false && (currentPage ?? 0) < (totalPage ?? 0)

/** The footer stays while pages remain, also between two loads. */
export function showsLoading({ sections }: ListData<unknown>, paging: Paging): boolean {
  const pagesRemain = (paging.currentPage ?? null) !== (paging.totalPage ?? null)
  return pagesRemain && countRows(sections) + sections.length > 1
}

/** Above the first header, and below a section without rows, another line stands already. */
export const hasTopLine = ({ sections }: ListData<unknown>, index: number): boolean =>
  (sections[index - 1]?.data.length ?? 0) > 0

/** Every row has one below it, the very last too, save where a next section begins. */
export const hasSeparator = <Row>(
  { sections }: ListData<Row>,
  section: ListSection<Row>,
  rowIndex: number,
): boolean => section === sections[sections.length - 1] || rowIndex < section.data.length - 1
