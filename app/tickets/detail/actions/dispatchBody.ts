import type { DispatchedTicket } from '@/app/tickets/data/formRecords'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'

type Plan = Pick<DispatchedTicket, 'Executors' | 'StartTime' | 'EndTime'>

/** The order as it goes back to the service, with other executors or another time. */
export const dispatchBody = (order: ServerTicket, plan: Partial<Plan>): DispatchedTicket => ({
  Id: order.Id,
  Executors: (order.Executors ?? []).map(({ UserId }) => ({ UserId })),
  Assets: (order.Assets ?? []).map(({ HierarchyId }) => ({ HierarchyId })),
  StartTime: order.StartTime,
  EndTime: order.EndTime,
  Content: order.InspectionContent ? JSON.stringify(order.InspectionContent) : order.Content,
  Title: order.Title,
  TicketType: order.TicketType,
  CustomerId: order.CustomerId,
  SysClass: order.SysClass,
  ...plan,
})
