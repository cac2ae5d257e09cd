import type { Id } from '@/app/core/common/id'
import {
  withoutGaps,
  type AbnormalTicket,
  type AbnormalTicketLog,
} from '@/app/offline/records/abnormalTicketRecords'
import { ABNORMAL_TICKET } from './recordForms'
import { abnormalTicketChanges, type ChangeData } from './ticketChanges'
import { createTicketReads } from './ticketReads'
import { createTicketWrites, type SentOn } from './ticketWrites'

const reads = createTicketReads<AbnormalTicket, AbnormalTicketLog>(
  ABNORMAL_TICKET,
  ({ detail, status, content }) =>
    withoutGaps({ ...detail, content, ticketState: status } as unknown as AbnormalTicket),
)
const { changeTicket, ...writes } = createTicketWrites<AbnormalTicket, AbnormalTicketLog>(
  ABNORMAL_TICKET,
)

/**
 * What the abnormal-ticket module keeps for work without a connection. Every operation settles when
 * it is done, and rejects when it failed.
 */
export const ticketCacheAsync = {
  ...reads,
  ...writes,

  /** The day's tickets by their state. */
  async getCacheTicketByDate(date: string): Promise<AbnormalTicket[] | null> {
    const tickets = await reads.getCacheTicketByDate(date)
    return tickets?.sort((one, other) => one.ticketState! - other.ticketState!) ?? null
  },

  /** Counts the downloaded tickets. */
  getCacheTicketCount: (): Promise<number> => reads.getCacheTicketCount('tickets'),

  async cacheTicketLogOperate(
    code: number,
    log: AbnormalTicketLog,
    sentOn?: SentOn,
  ): Promise<void> {
    await writes.cacheTicketLogOperate(code, log, sentOn)
  },

  cacheTicketModify<Code extends keyof typeof abnormalTicketChanges>(
    ticketId: Id,
    type: Code,
    data: ChangeData[Code],
    sentOn?: SentOn,
  ): Promise<void> {
    return changeTicket(ticketId, type, abnormalTicketChanges[type](data), sentOn)
  },
}
