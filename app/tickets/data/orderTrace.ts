/*
 * Reduces a work order to a flat record for events: codes become their names, dates lose their
 * time of day, and lists shrink to a joined text or a count.
 */
import { listIn } from '@/app/core/common/actions'
import { idTrace } from '@/app/core/common/placeTrace'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'
import { dayOf, TYPES } from './orderTexts'

/**
 * Codes 0 and 1 share one text. A missing status is looked up as -1 and gives undefined.
 */
const STATUSES: Readonly<Record<number, string>> = {
  0: '未开始',
  1: '未开始',
  2: '执行中',
  3: '已完成',
  4: '已提交',
  5: '待派工',
}

/** A work order as events name it. */
export const orderTrace = (order: ServerTicket) => ({
  workorder_id: order.TicketNum,
  workorder_status: STATUSES[order.Status ?? -1],
  workorder_type: TYPES[order.TicketType ?? -1],
  start_time: dayOf(order.StartTime, 'YYYY-MM-DD'),
  position: listIn(order, 'BuildingNames').join(','),
  logfile_count: listIn(order, 'Logs').length,
  customer_id: idTrace(order.CustomerId),
  customer_name: order.CustomerName,
})
export type OrderTrace = ReturnType<typeof orderTrace>
