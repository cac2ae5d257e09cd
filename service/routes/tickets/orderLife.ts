/*
 * Moves a work order from status to status and records results on it, altering the object it is
 * given. Each function makes all its checks before its first write, so a refusal leaves the order
 * untouched. Work runs from begin through submit to close, and sendBack returns a submitted order
 * to a status from which it can be submitted again. The steps leave an entry in Process; setting
 * the summary does not.
 */
import type { MainItem } from '../../estate/inspections'
import type { User } from '../../estate/users'
import { ON_SITE, ORDER, RUSH_REPAIR, timeText, type WorkOrder } from '../../estate/workOrder'
import { need } from '../../feature'
import { FAULT, needExecutor, needRight, needUnderWay } from './orderRights'

// What may happen to a work order, at once or reported later with the time at which it happened.

const note = (order: WorkOrder, user: User, Time = timeText()) =>
  void order.Process.push({ Time, UserName: user.name })

export function accept(order: WorkOrder, user: User): void {
  needExecutor(user, order)
  need(order.Status !== ORDER.closed, FAULT.closed)
  // IsDJD holds until one executor accepts, so a second acceptance stops here.
  need(order.IsDJD, FAULT.alreadyAccepted)
  order.IsDJD = false
  note(order, user)
}

/** Someone else has to be found for it. */
export function refuse(order: WorkOrder, user: User): void {
  needExecutor(user, order)
  need(order.IsDJD, FAULT.alreadyAccepted)
  // With two executors, the first refusal leaves the other one and IsDJD still set; the second
  // empties the list and sends the order back to dispatch.
  order.Executors = order.Executors.filter(({ UserId }) => UserId !== user.id)
  if (order.Executors.length === 0) {
    order.IsDJD = false
    order.Status = ORDER.awaitingDispatch
  }
  note(order, user)
}

export function begin(order: WorkOrder, user: User): void {
  needExecutor(user, order)
  // A rush repair may be begun beyond "not started", as long as its UserTicketStatus is not yet
  // ON_SITE.
  const isAwaited = order.TicketType === RUSH_REPAIR && order.UserTicketStatus !== ON_SITE
  need(order.Status === ORDER.notStarted || isAwaited, FAULT.alreadyBegun)
  // Needed for rush repairs: isAwaited alone would let a closed one through.
  need(order.Status !== ORDER.closed, FAULT.closed)
  if (order.TicketType === RUSH_REPAIR) order.UserTicketStatus = ON_SITE
  order.Status = ORDER.executing
  // Keeps the first start when a rush repair is begun a second time.
  order.ActualStartTime ??= timeText()
  note(order, user)
}

export function submit(order: WorkOrder, user: User, time = timeText()): void {
  needExecutor(user, order)
  needUnderWay(order)
  order.Status = ORDER.submitted
  order.ActualEndTime = time
  note(order, user, time)
}

export function close(order: WorkOrder, user: User, conclusion = '', time = timeText()): void {
  needRight(user, 'approve')
  need(order.Status === ORDER.submitted, FAULT.wrongStatus)
  order.Status = ORDER.closed
  order.ActualEndTime = time
  // An empty conclusion keeps the one already held.
  order.ChiefOperatorConductResult = conclusion || order.ChiefOperatorConductResult
  note(order, user, time)
}

export function sendBack(order: WorkOrder, user: User, reason: string): void {
  needRight(user, 'approve')
  need(order.Status === ORDER.submitted, FAULT.wrongStatus)
  order.Status = ORDER.sentBack
  order.RejectReason = reason
  order.RejectUser = { RealName: user.realName, Photo: null }
  order.RejectTime = timeText()
  note(order, user)
}

/** Takes main items alone, or the whole content of the form. */
export function saveItems(
  order: WorkOrder,
  user: User,
  items: readonly (MainItem | { readonly MainItems: readonly MainItem[] })[],
  time = timeText(),
): void {
  needExecutor(user, order)
  needUnderWay(order)
  const changed = items.flatMap(item => ('MainItems' in item ? item.MainItems : [item]))
  const form = order.InspectionContent?.[0]
  need(form, FAULT.wrongStatus)
  // Replaces whole items by Id and keeps their order: held 1, 2, 3 with a changed 2 gives 1,
  // changed 2, 3. Items with an unknown Id are ignored, and of two with the same Id the first
  // counts.
  form.MainItems = form.MainItems.map(held => changed.find(({ Id }) => Id === held.Id) ?? held)
  note(order, user, time)
}

export function setSummary(order: WorkOrder, user: User, summary: string): void {
  needExecutor(user, order)
  needUnderWay(order)
  order.Summary = summary
}
