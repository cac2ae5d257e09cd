import { payloadOf, recordsIn, recordsOf } from '@/app/core/common/actions'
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

export const PAGE_SIZE = 20

export type NodeTickets = {
  readonly tickets: readonly ServerTicket[]
  /** How many pages they fill. */
  readonly pages: number
  readonly hasMore: boolean
}

type Reply = {
  readonly Items?: readonly ServerTicket[] | null
  readonly PageCount?: number | null
} | null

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
    // The first page begins the list anew; it may be as long as several, so that all rows stay.
    read(payload, { body: { CurrentPage, ItemsPerPage } }, before?: NodeTickets): NodeTickets {
      const reply = payload as Reply
      const former = before?.tickets.slice(0, (CurrentPage - 1) * ItemsPerPage) ?? []
      return {
        tickets: [...former, ...recordsIn(reply, 'Items')],
        pages: (CurrentPage * ItemsPerPage) / PAGE_SIZE,
        hasMore: CurrentPage < (reply?.PageCount ?? 0),
      }
    },
    failures: failureTable({ [NO_RIGHT.code]: { alert: NO_RIGHT.text } }),
  },
  on => [
    // All that was done, at once.
    on(loadTendingHistory.answered, (_, action) => ({
      id: listIdOf({ hierarchyId: action.hierarchyId, TicketStatus: CLOSED }),
      status: 'ready',
      record: {
        tickets: recordsOf<ServerTicket>(payloadOf(action)),
        pages: 1,
        hasMore: false,
      },
    })),
  ],
)
