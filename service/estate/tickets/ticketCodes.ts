/**
 * Holds the number codes for the states, types and events of tickets, with their labels and the
 * groups that types fall into. STATE_LABELS is keyed by State, so a new state without a label does
 * not compile; TYPE_LABELS takes any number, so a forgotten type goes unnoticed and ticketRow
 * shows an empty label.
 */
export const STATE = {
  toDo: 10,
  inProgress: 20,
  submitted: 30,
  rejected: 40,
  completed: 50,
  ignored: 60,
} as const
export type State = (typeof STATE)[keyof typeof STATE]

export const TYPE = {
  alarm: 2,
  onsite: 4,
  inspection: 6,
  diagnosis: 9,
  behavior: 10,
  maintenance: 15,
  stocktaking: 11,
  spotCheck: 12,
  retirement: 14,
} as const

/** What the ticket tab shows. */
export const TAB_TYPES: readonly number[] = [
  TYPE.alarm,
  TYPE.onsite,
  TYPE.inspection,
  TYPE.diagnosis,
  TYPE.behavior,
  TYPE.maintenance,
]

const ASSET_TYPES: readonly number[] = [TYPE.stocktaking, TYPE.spotCheck, TYPE.retirement]
/** They are about the ledger of devices, and have rights of their own. */
export const isAssetTicket = (ticketType: number) => ASSET_TYPES.includes(ticketType)

/**
 * makeTicket gives these two types a job sheet, and picks the form by which of them it is.
 */
export const isJob = (ticketType: number) =>
  ticketType === TYPE.inspection || ticketType === TYPE.maintenance

export const STATE_LABELS: Readonly<Record<State, string>> = {
  10: '待执行',
  20: '执行中',
  30: '待审批',
  40: '已驳回',
  50: '已完成',
  60: '已忽略',
}
export const TYPE_LABELS: Readonly<Record<number, string>> = {
  2: '报警',
  4: '现场',
  6: '巡检',
  9: '诊断',
  10: '行为异常',
  15: '保养',
  11: '盘点',
  12: '抽盘',
  14: '报废',
}

/** What may happen to a ticket, as its history tells it. */
export const EVENT = {
  created: [10, '创建工单'],
  updated: [11, '修改工单'],
  logAdded: [20, '添加日志'],
  logEdited: [21, '修改日志'],
  logRemoved: [22, '删除日志'],
  started: [30, '开始执行'],
  jobSaved: [31, '保存作业程序'],
  submitted: [32, '提交审批'],
  accepted: [33, '审批通过'],
  rejected: [34, '驳回工单'],
  ignored: [35, '忽略工单'],
  signed: [36, '客户签名'],
} as const
/**
 * A pair of code and text, which `note` splits into operationType and operationDescription.
 */
export type Event = (typeof EVENT)[keyof typeof EVENT]
