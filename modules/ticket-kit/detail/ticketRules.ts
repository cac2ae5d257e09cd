import type { OperateLog, TicketRecord } from '@/modules/ticket-kit/records/records'
import { HISTORY, STATE } from '@/modules/ticket-kit/records/codes'

/** What the user may do with a ticket. */
export type Rights = {
  /** It is given to them, and they may carry tickets out. */
  readonly mayExecute: boolean
  readonly mayManage: boolean
}

const { toDo, inProgress, submitted, rejected } = STATE
/** The work is not handed in yet. */
const OPEN: readonly unknown[] = [toDo, inProgress, rejected]

export const isOpen = (state?: number): boolean => OPEN.includes(state)

/** What comes next for a ticket, and so which buttons it has; null where the user has nothing to do. */
export function nextStep(
  state: number | undefined,
  { mayExecute, mayManage }: Rights,
): 'begin' | 'finish' | 'approve' | null {
  if (state === submitted) return mayManage ? 'approve' : null
  if (!isOpen(state) || !mayExecute) return null
  return state === toDo ? 'begin' : 'finish'
}

/** Why the ticket was sent back, the last time. */
export function rejectionOf(ticket: TicketRecord): OperateLog | undefined {
  if (ticket.ticketState !== rejected) return undefined
  return ticket.ticketOperateLogs
    ?.filter(({ operationType }) => operationType === HISTORY.rejected)
    .reduce<OperateLog | undefined>(
      (last, step) => (last && last.createTime >= step.createTime ? last : step),
      undefined,
    )
}
