import dayjs from 'dayjs'
import { TICKET_STATUS, TICKET_TYPE, type ServerTicket } from '@/app/offline/records/ticketRecords'
import { modulePrivileges } from '@/app/core/session/modulePrivileges'
import { privilege } from '@/app/core/session/privilege'

export type OrderRights = {
  readonly mayExecute: boolean
  readonly mayEdit: boolean
  /** May approve what was handed in, which closes the order. */
  readonly mayApprove: boolean
}

export const orderRights = (): OrderRights => ({
  mayExecute: privilege.hasAuth('TicketExecutePrivilegeCode'),
  mayEdit: privilege.hasAuth('TicketEditPrivilegeCode'),
  mayApprove: privilege.checkModulePermission(modulePrivileges.QOX_TICKET_CLOSE_MANAGEMENT),
})

/** What the user can do next: the buttons below an order. */
export type Next = 'accept' | 'dispatch' | 'begin' | 'arrive' | 'work' | 'approve'

const { notStarted, executing, closed, submitted, awaitingDispatch, rejected } = TICKET_STATUS
const ON_SITE = 3

/** Accepting, dispatching and beginning take a connection; this phone keeps the rest for later. */
export const canWait = (next: Next | null): boolean => next === 'work' || next === 'approve'

type Facts = { readonly isOffline: boolean; readonly now: Date }

/** Of an order that is no inspection; null where it waits for somebody else, or for its day. */
export function nextOf(
  { Status, TicketType, UserTicketStatus, IsDJD, StartTime }: ServerTicket,
  { mayExecute, mayEdit, mayApprove }: OrderRights,
  { isOffline, now }: Facts,
): Next | null {
  if (!mayExecute && Status !== submitted) return null
  if (dayjs(StartTime ?? null).isAfter(now, 'day')) return null
  if (IsDJD) return 'accept'
  if (Status === awaitingDispatch && mayEdit) return isOffline ? null : 'dispatch'

  const isRushRepair = TicketType === TICKET_TYPE.rushRepair
  const isAwaited = isRushRepair && UserTicketStatus !== ON_SITE && Status !== closed
  if (Status === notStarted || isAwaited) return isRushRepair ? 'arrive' : 'begin'
  if (Status === submitted) return mayApprove ? 'approve' : null
  return Status === executing || Status === rejected ? 'work' : null
}

/** Of an inspection, which only its executors get on with. */
export function nextOfInspection(
  { Status }: ServerTicket,
  { mayExecute, mayEdit, mayApprove }: OrderRights,
): Next | null {
  if (!mayExecute) return null
  if (Status === notStarted) return 'begin'
  if (Status === executing || Status === rejected) return 'work'
  if (Status === awaitingDispatch) return mayEdit ? 'dispatch' : null
  return Status === submitted && mayEdit && mayApprove ? 'approve' : null
}
