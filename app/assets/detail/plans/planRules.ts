import type { MaintainTask, MaintenancePlan } from '@/app/assets/data/slices/planSlice'
import { shownTime } from '@/app/ui/format/shownTime'

type Validity = Pick<MaintenancePlan, 'StartDateTime' | 'EndDateTime' | 'Intervals'>

/** From when until when the work comes again, and how often. */
export function validityOf({ StartDateTime, EndDateTime, Intervals }: Validity): string {
  const end = EndDateTime ? ` 至 ${shownTime(EndDateTime, 'day')}` : ''
  return `${shownTime(StartDateTime, 'day')}${end} ${Intervals}`.trimEnd()
}

/** What a task leads to: its work order, or a new one. */
export function linkOf({ TicketId }: MaintainTask, mayCreate: boolean): string | undefined {
  if (TicketId) return '查看工单'
  return mayCreate ? '创建工单' : undefined
}
