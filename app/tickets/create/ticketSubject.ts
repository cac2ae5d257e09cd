import type { HierarchyNode } from '@/app/core/session/commonSlice'
import type { AlarmOfTicket, EditedTicket, PlanOfTicket } from '@/app/tickets/data/formRecords'

/** What the form is opened for: a work order to edit, or what a new one comes from. */
export type TicketSubject =
  | { readonly ticket: EditedTicket }
  | { readonly alarm: AlarmOfTicket }
  /** `startTime` is when the task is planned. */
  | { readonly plan: PlanOfTicket; readonly startTime: string }
  | { readonly site: HierarchyNode }
