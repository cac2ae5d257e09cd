import type { MaintainTask, MaintenancePlan } from '@/app/assets/data/slices/planSlice'
import { isForTask } from '@/app/tickets/create/plannedOrders'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'
import { shownTime } from '@/app/ui/format/shownTime'

type Validity = Pick<MaintenancePlan, 'StartDateTime' | 'EndDateTime' | 'Intervals'>

/** From when until when the work comes again, and how often. */
export function validityOf({ StartDateTime, EndDateTime, Intervals }: Validity): string {
  const end = EndDateTime ? ` 至 ${shownTime(EndDateTime, 'day')}` : ''
  return `${shownTime(StartDateTime, 'day')}${end} ${Intervals}`.trimEnd()
}

/** The service does not link a task to the work order that was made for it in this app. */
export const withOrders = (
  plan: MaintenancePlan,
  orders: readonly ServerTicket[] = [],
): MaintenancePlan => ({
  ...plan,
  MaintainTasks: plan.MaintainTasks.map(task => ({
    ...task,
    TicketId: task.TicketId || orders.find(order => isForTask(order, plan, task.PlanDateTime))?.Id,
  })),
})

/** What a task leads to: its work order, or a new one. */
export function linkOf({ TicketId }: MaintainTask, mayCreate: boolean): string | undefined {
  if (TicketId) return '查看工单'
  return mayCreate ? '创建工单' : undefined
}
