/*
 * Cuts lists into numbered pages and tells whether a period overlaps a span of days, comparing
 * days as text.
 */
import { NUMBER } from '../../bodies'

export type PageAsked = { readonly CurrentPage?: number; readonly ItemsPerPage?: number }
export const PAGE = { CurrentPage: NUMBER, ItemsPerPage: NUMBER }

export function pageOf<T>(rows: readonly T[], { CurrentPage = 1, ItemsPerPage = 20 }: PageAsked) {
  // Pages count from 1: with 45 rows at 20 a page, page 3 starts at 40 and holds five. A page past
  // the end is empty.
  const start = (CurrentPage - 1) * ItemsPerPage
  return {
    items: rows.slice(start, start + ItemsPerPage),
    pages: Math.ceil(rows.length / ItemsPerPage),
    total: rows.length,
  }
}

/** Of a search that names no days. */
export const [FIRST_DAY, LAST_DAY] = ['0000-01-01', '9999-12-31'] as const

type Period = { readonly StartTime: string; readonly EndTime: string }

/** Days are "YYYY-MM-DD". */
export const touches = ({ StartTime, EndTime }: Period, from: string, to: string) =>
  StartTime.slice(0, 10) <= to && EndTime.slice(0, 10) >= from
