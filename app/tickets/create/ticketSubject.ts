import type { HierarchyNode } from '@/app/core/session/commonSlice'
import type { AlarmOfTicket, EditedTicket, PlanOfTicket } from '@/app/tickets/data/formRecords'

/** What the form is opened for: a work order to edit, or what a new one comes from. */
export type TicketSubject =
  | { readonly ticket: EditedTicket }
  | { readonly alarm: AlarmOfTicket }
  /** `startTime` is when the task is planned. */
  | { readonly plan: PlanOfTicket; readonly startTime: string }
  | { readonly site: HierarchyNode }

/** Under which the phone keeps what was entered: each subject has a form of its own. */
export function nameOfDraft(subject: TicketSubject): string {
  if ('ticket' in subject) return `order ${subject.ticket.id}`
  if ('site' in subject) return `new order site ${subject.site.id}`
  if ('plan' in subject) return `new order plan ${String(subject.plan.Id)} ${subject.startTime}`
  const { businessKey, hierarchyId, alarmTime } = subject.alarm
  return `new order alarm ${businessKey ?? `${hierarchyId} ${alarmTime}`}`
}
