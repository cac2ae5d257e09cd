import { isConnected } from '@/app/core/session/reachability'
import { ticketCacheAsync } from '@/app/tickets/data/offline/ticketCacheAsync'
import type { AbnormalTicket } from '@/modules/abnormal-ticket/records/records'
import { ticketService } from '@/modules/abnormal-ticket/service/ticketService'
import type { ApiResult } from '@/modules/ticket-kit/service/restClient'
import { kept } from './kept'

type Tickets = readonly AbnormalTicket[]

/** The tickets of a day ("YYYY-MM-DD"); without a connection, those that this phone holds. */
export const loadDay = (day: string): Promise<ApiResult<Tickets>> =>
  isConnected()
    ? ticketService.ticketsOf(day)
    : kept(ticketCacheAsync.getCacheTicketByDate(day).then(tickets => tickets ?? []))

/** The days that this phone has downloaded. */
export const loadHeldDays = (): Promise<ApiResult<readonly string[]>> =>
  kept(ticketCacheAsync.getCacheDays())
