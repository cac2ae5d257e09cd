import { TICKET_TYPE, type ServerTicket } from '@/app/offline/records/ticketRecords'

export type OrderStep =
  | 'accept'
  | 'reject'
  | 'begin'
  | 'save'
  | 'submit'
  | 'close'
  | 'dispatch'
  | 'changeTime'
  | 'edit'
  | 'remove'

type Facts = {
  readonly isConnected: boolean
  /** Work on the order that was done without a connection has not reached the service yet. */
  readonly isQueued: boolean
  readonly logCount: number
}

/** Steps that this phone can't keep for later. */
const NOT_OFFLINE: Partial<Readonly<Record<OrderStep, string>>> = {
  accept: '当前网络已断开，不能接单',
  reject: '当前网络已断开，不能拒单',
  begin: '当前网络已断开，不能开始执行',
  dispatch: '当前网络已断开，不能派工',
  changeTime: '当前网络已断开，无法编辑工单',
  edit: '当前网络已断开，无法编辑工单',
  remove: '当前网络已断开，无法删除工单',
}
const NEED_ASSETS: readonly OrderStep[] = [
  'begin',
  'save',
  'submit',
  'close',
  'dispatch',
  'changeTime',
]
const FOLLOW_QUEUE: readonly OrderStep[] = ['begin', 'submit', 'close']

/** Why a step can't be taken now, as the user reads it. */
export function obstacleTo(step: OrderStep, order: ServerTicket, facts: Facts): string | undefined {
  const isInspection = order.TicketType === TICKET_TYPE.inspection
  if (NEED_ASSETS.includes(step) && !order.Assets?.length)
    return '资产范围为空，请联系工单创建人添加资产'
  if (!facts.isConnected && NOT_OFFLINE[step]) return NOT_OFFLINE[step]
  if (isInspection && facts.isConnected && facts.isQueued && FOLLOW_QUEUE.includes(step))
    return '工单同步未完成，请完成后再进行此操作'

  if (isInspection && !order.Summary?.trim()) {
    if (step === 'submit') return '无法提交，请填写设备运行总结'
    if (step === 'close') return '无法关闭，请填写设备运行总结'
  }
  if (!isInspection && step === 'submit' && facts.logCount === 0)
    return '无法提交，请添加工单日志后重试'
  return undefined
}
