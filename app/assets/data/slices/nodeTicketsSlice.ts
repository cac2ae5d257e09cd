import { listIn, listOf } from '@/app/core/common/actions'
import { failureTable } from '@/app/core/common/failureTable'
import { heldRecord } from '@/app/core/common/heldRecord'
import type { Id } from '@/app/core/common/id'
import { NO_RIGHT } from '@/app/offline/ticketFailures'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'
import {
  loadTendingHistory,
  loadTicketingList,
  type NodeTicketQuery,
} from '@/app/assets/data/actions/nodeActions'

type Page = readonly ServerTicket[]

export type NodeTickets = {
  /** Without a gap: the next one to load is the one after the last. */
  readonly pages: readonly Page[]
  readonly pageCount: number
}

type Reply = { readonly Items?: Page | null; readonly PageCount?: number | null } | null

/** A node has two lists: what is to do there, and what was done. */
export const listIdOf = ({
  hierarchyId,
  TicketStatus,
}: Pick<NodeTicketQuery, 'hierarchyId' | 'TicketStatus'>): Id => `${hierarchyId} ${TicketStatus}`

const CLOSED = [3]

export const heldTickets = heldRecord(
  loadTicketingList,
  {
    idOf: ({ body }) => listIdOf(body),
    read: (payload, { body: { CurrentPage } }, before?: NodeTickets): NodeTickets => {
      const reply = payload as Reply
      // The first page begins the list anew.
      const former = before?.pages.slice(0, CurrentPage - 1) ?? []
      return { pages: [...former, listIn(reply, 'Items')], pageCount: reply?.PageCount ?? 0 }
    },
    failures: failureTable({ [NO_RIGHT.code]: { alert: NO_RIGHT.text } }),
  },
  on => [
    // All that was done, at once.
    on(loadTendingHistory.answered, (_, action) => ({
      id: listIdOf({ hierarchyId: action.hierarchyId, TicketStatus: CLOSED }),
      status: 'ready',
      record: { pages: [listOf<ServerTicket>(action)], pageCount: 1 },
    })),
  ],
)
