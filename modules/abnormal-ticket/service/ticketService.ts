import type { Id } from '@/app/core/common/id'
import { LISTED_TYPES } from '@/modules/abnormal-ticket/records/codes'
import type { JobFlow, SignInfo } from '@/app/offline/records/jobRecords'
import { withoutGaps, type AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import type { TicketExecutor } from '@/modules/ticket-kit/records/records'
import { createRestClient, type ApiResult } from '@/modules/ticket-kit/service/restClient'
import { ticketCalls } from '@/modules/ticket-kit/service/ticketCalls'
import { session } from './session'

const request = createRestClient({
  session,
  addressOf: (host, path) => host + path,
  localStr,
  sessionEvent: 'TICKET_ABNORMAL_INIT_OK',
})

type Tickets = readonly AbnormalTicket[]

/** What the filter asks for; days are "YYYY-MM-DD". */
export type TicketQuery = {
  /** Codes of types; none means all. */
  readonly ticketTypes: readonly number[]
  readonly ticketState?: readonly number[]
  readonly executeStartDate?: string
  readonly executeEndDate?: string
  /** Both are the day shown. */
  readonly startDate: string
  readonly endDate: string
  readonly title?: string
}

export type HierarchyNode = {
  readonly id: Id
  readonly parentId?: Id | null
  readonly name?: string
}

async function load<T>(path: string, body: object): Promise<ApiResult<T>> {
  const result = await request<T>(path, body)
  return { ...result, data: withoutGaps(result.data) }
}

/** The service's calls; each is answered with a result, and none rejects. */
export const ticketService = {
  ...ticketCalls<AbnormalTicket>(request, session),

  detail: (id: string) => load<AbnormalTicket>('ticket/detail', { id }),
  ticketsOf: (searchDate: string) =>
    load<Tickets>('ticket/ticketList', { searchDate, pageNo: 1, ticketTypes: LISTED_TYPES }),
  search: (query: TicketQuery) => load<Tickets>('ticket/daysTicketList', query),
  /** How many tickets each day has. */
  count: (startDate: string, endDate: string) =>
    load<readonly { readonly date: string; readonly count: number }[]>('ticket/ticketCount', {
      startDate,
      endDate,
      ticketTypes: LISTED_TYPES,
    }),
  download: (searchDate: string) =>
    load<Tickets>('ticket/downloadTicket', { searchDate, ticketTypes: LISTED_TYPES }),
  /** The nodes that tickets belong to. */
  hierarchy: () =>
    load<readonly HierarchyNode[]>('common/hierarchyList', { treeType: 'fmhc', type: '1' }),

  saveJob: (ticketId: string, job: JobFlow) =>
    request('ticket/updateTicketJobFlow', { ticketId, ...job }),
  sign: (signature: SignInfo) => request('ticket/signTicket', signature),

  /** Who can be given a ticket of the customer. */
  executors: () =>
    load<readonly TicketExecutor[]>('ticket/inventory/executors', {
      filterHierarchy: false,
      privilegeCode: '10052',
    }),

  /** Takes the work that was done on one ticket without a connection. */
  sync: (operations: readonly object[]) => request('ticket/syncTicket', operations),
}
