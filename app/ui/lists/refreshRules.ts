import { countRows } from './listData'

export const Default_Page_Number = 1
export const Default_Page_Size = 20

/** Where a `RefreshList` stands between the pages. */
export enum RefreshingStatus {
  Idle = 'Idle',
  /** The next page was asked for. */
  CanLoadMore = 'CanLoadMore',
  Refreshing = 'Refreshing',
  /** The last page came back short. */
  NoMoreData = 'NoMoreData',
}

type Sections = readonly { readonly data: readonly unknown[] }[]

/** All rows that a list holds, and the last page that it got. */
type Loaded = {
  readonly sections: Sections
  readonly page: number
  readonly size: number
}

/** Pulls and ends of the list that follow each other within this time count once. */
const PAUSE = 500
const LEAST_ROWS_TO_ASK = Default_Page_Size / 2

/** A clock that was set back does not block the list. */
export const isTooSoon = (now: number, last: number): boolean => Math.abs(now - last) < PAUSE

const isShort = ({ sections, page, size }: Loaded) => countRows(sections) < Math.max(1, page * size)

/** After the rows have changed. */
export const statusOf = (loaded: Loaded): RefreshingStatus =>
  loaded.page > 1 && isShort(loaded) ? RefreshingStatus.NoMoreData : RefreshingStatus.Idle

/** After the user has reached the end; `CanLoadMore` says to ask for the next page. */
export function statusAtEnd(loaded: Loaded): RefreshingStatus {
  if (countRows(loaded.sections) < LEAST_ROWS_TO_ASK) return RefreshingStatus.Idle
  return isShort(loaded) ? RefreshingStatus.NoMoreData : RefreshingStatus.CanLoadMore
}
