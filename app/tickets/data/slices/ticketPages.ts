import type { AppAction } from '@/app/core/common/actions'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'

type Rows = readonly ServerTicket[]

/** A list that comes page by page. */
export type TicketPages = {
  /** The rows of all pages; null before the first answer. */
  readonly data: Rows | null
  readonly pages: readonly Rows[]
  /** The request that brought the first page; later requests have higher numbers. */
  readonly since?: number
}

export const NO_PAGES = { data: null, pages: [] } as const

export const withPages = (pages: readonly Rows[]) => ({
  pages,
  // A ticket may have moved on to another page between two requests.
  data: [...new Map(pages.flat().map(ticket => [String(ticket.Id), ticket])).values()],
})

/** The list that is held was asked for after this answer's own. */
export const isOutdated = ({ since }: TicketPages, action: AppAction): boolean =>
  since !== undefined && (action.requestId as number) < since

/**
 * A page that comes again, first from memory and then from the service, takes the place of its
 * earlier rows. The first page of a new request begins the list anew.
 */
export function takePage(held: TicketPages, action: AppAction, rows: Rows): TicketPages {
  const { CurrentPage: page = 1 } = action.body as { readonly CurrentPage?: number }
  const request = action.requestId as number | undefined
  const isAgain = request !== undefined && request === held.since
  if (page === 1 && !isAgain) return { ...withPages([rows]), since: request }

  const length = Math.max(held.pages.length, page)
  const pages = Array.from({ length }, (_, index) =>
    index === page - 1 ? rows : (held.pages[index] ?? []),
  )
  return { ...withPages(pages), since: held.since }
}
