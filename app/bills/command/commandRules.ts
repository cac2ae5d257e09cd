import dayjs from 'dayjs'
import { COMMAND, FINISHED, OPEN, POWER_ON, type CommandBill } from '@/app/bills/data/billRecords'
import type { BillPermissions } from '@/app/core/session/billPermissions'

/** A command is given and received by telephone; an application is made and confirmed. */
export function wordsOf({ commandTicketType, operationType }: CommandBill) {
  const isCommand = commandTicketType === COMMAND
  const power = operationType === POWER_ON ? '送电' : '停电'
  const [from, to] = isCommand
    ? [
        { who: '命令者', when: '命令时间' },
        { who: '受令者', when: '受令时间' },
      ]
    : [
        { who: '申请人', when: '申请时间' },
        { who: '值班所负责人', when: '确认时间' },
      ]
  return { title: `${power}${isCommand ? '命令票' : '申请票'}`, power, from: from!, to: to! }
}

export const reasonsFor = ({ operationType }: CommandBill): readonly string[] =>
  operationType === POWER_ON
    ? ['检修完成', '调试完成', '生产需要', '事故']
    : ['检修', '调试', '生产需要', '事故']

/** What became of the earthing switch, with the value that the service keeps of it. */
export const EARTHING = [
  { title: '断开接地刀闸', value: 1 },
  { title: '闭合接地刀闸', value: 0 },
  { title: '保留接地刀闸', value: 2 },
] as const

export const earthingText = ({ isGroundWireConnected }: CommandBill): string | undefined =>
  EARTHING.find(({ value }) => value === isGroundWireConnected)?.title

/** `fill`: the switching is done, and the bill is completed with what was found. */
export type Mode = 'read' | 'edit' | 'fill'

export const ORDER_FIELDS = [
  'commander',
  'commandTime',
  'commandReceiver',
  'powerOffTime',
  'circuitSerialNumber',
  'circuitName',
  'powerOffReason',
] as const
export const FILL_FIELDS = ['checkedBy', 'isGroundWireConnected'] as const

export const isFilledIn = (bill: CommandBill, fields: readonly (keyof CommandBill)[]): boolean =>
  fields.every(field => bill[field] !== undefined)

/** Nobody receives an order before it was given; within the same minute is fine. */
export const isReceivedTooEarly = ({ commandTime, powerOffTime }: CommandBill): boolean =>
  dayjs(powerOffTime).isBefore(commandTime, 'minute')

/** What other bills were made from stays as they know it. */
export const canBeEdited = ({ operationTicketId, workTicketId }: CommandBill): boolean =>
  operationTicketId === undefined && workTicketId === undefined

export const canBeFilled = (bill: CommandBill): boolean =>
  Boolean(bill.processComplete && bill.powerOperationResult) &&
  bill.status !== FINISHED &&
  bill.isGroundWireConnected === undefined

/** Somebody else may have taken the bill further since it was opened for this. */
export function modeOf(bill: CommandBill, opened: Mode): Mode {
  const isPossible = opened === 'edit' ? canBeEdited(bill) : canBeFilled(bill)
  return isPossible ? opened : 'read'
}

export const NORMAL = 1
const ABNORMAL = 2

/** Undefined until the switching is done. */
export function resultOf(bill: CommandBill): 'normal' | 'abnormal' | undefined {
  const isKnown = bill.powerOperationResult && (bill.status === FINISHED || bill.processComplete)
  if (!isKnown) return undefined
  return bill.powerOperationResult === NORMAL ? 'normal' : 'abnormal'
}

/** No work begins where the switching has failed, or is over. */
const canHaveWork = ({ status = OPEN, processComplete, powerOperationResult }: CommandBill) =>
  status !== FINISHED && !(processComplete && powerOperationResult === ABNORMAL)

export type Deed = 'operation' | 'fill' | 'work'

/** The buttons below a bill that is read. */
export function buttonsOf(bill: CommandBill, { command, operate, job }: BillPermissions) {
  const { operationTicketId, workTicketId } = bill
  const hasOperation = operationTicketId !== undefined
  const hasWork = workTicketId !== undefined
  const buttons: { deed: Deed; title: string; isOutlined: boolean; isDisabled?: boolean }[] = []
  if (operate.canCreate) {
    const title = hasOperation ? '查看操作票' : '生成操作票'
    buttons.push({ deed: 'operation', title, isOutlined: hasOperation })
  }
  if (command.canCreate && canBeFilled(bill)) {
    buttons.push({ deed: 'fill', title: '补全命令票', isOutlined: true })
  }
  if (job.canCreate) {
    const title = hasWork ? '查看工作票' : '生成工作票'
    const isDisabled = !hasWork && !canHaveWork(bill)
    buttons.push({ deed: 'work', title, isOutlined: hasWork, isDisabled })
  }
  return buttons
}
