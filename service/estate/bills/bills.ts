/*
 * Makes the command, operation and work bills that a customer starts with, and gives access to
 * them. Every row of the table yields a command bill, and where the row says so also an operation
 * bill and a work bill, all under the same number and with the same circuit. Numbers contain the
 * customer, so a bill id alone is enough to find its owner. Times are counted from the current day
 * when the bills are made.
 */
import dayjs from 'dayjs'
import type { Customer } from '../customers'
import type { Estate } from '../estate'
import { perCustomer } from '../perCustomer'
import {
  BILL,
  FROM,
  POWER,
  type CommandBill,
  type Measure,
  type OperationBill,
  type WorkBill,
} from './billRecords'
import { OPERATION_TEMPLATES, WORK_TEMPLATES } from './billTemplates'
import { roomsOf, substationsOf } from './substations'

/**
 * The lists themselves can be changed, but not exchanged for others: add with `push`, so that
 * whoever holds them sees the new bill.
 */
export type Bills = {
  readonly command: CommandBill[]
  readonly operation: OperationBill[]
  readonly work: WorkBill[]
}

const SIGNATURE = 'signature.png'
/** Bills are numbered so that they tell their customer. */
const PER_CUSTOMER = 1000
/**
 * Bill 2001003 belongs to customer 2001.
 */
export const customerOfBill = (billId: number) => Math.floor(billId / PER_CUSTOMER)
/**
 * The base takes part in the maximum so that an empty list gives 2001001 for customer 2001; after
 * the six first bills comes 2001007. The scheme holds up to 999 for each customer, since the next
 * number would fall to the following one.
 */
export const nextId = (customerId: number, bills: readonly { id: number }[]) =>
  Math.max(customerId * PER_CUSTOMER, ...bills.map(({ id }) => id)) + 1

/**
 * Without an argument this is the present minute, but null gives an invalid date, so a missing
 * time must be handled by the caller.
 */
export const minuteText = (time?: dayjs.ConfigType) => dayjs(time).format('YYYY-MM-DD HH:mm')
/**
 * The month is that of the call, not of the bill's own times; the id behind it keeps codes apart.
 */
export const codeOf = (letters: string, id: number) => `${letters}${dayjs().format('YYYYMM')}${id}`
export const taskOf = (type: number, name: string, serial: string) =>
  `${type === POWER.on ? '送' : '停'}${name}(${serial})高压电源`

/**
 * `more` is laid over the finished command bill, apart from `hasWork`, which only asks for a work
 * bill.
 */
type Row = readonly [
  /** Days and the time of the order. */
  day: number,
  time: string,
  kind: 1 | 2,
  type: number,
  /** Which circuit of the high-voltage room. */
  circuit: number,
  reason: string,
  /** Steps done of the operation bill; undefined where there is none. */
  stepsDone?: number,
  more?: Partial<CommandBill> & { readonly hasWork?: true },
]

/**
 * Carried out, but not yet checked: `status` is not set here, so such a command remains open
 * although its operation bill is finished.
 */
const DONE = { processComplete: true, powerOperationResult: 1 } as const
const COMPLETED = { ...DONE, status: BILL.finished, checkedBy: '陆文斌', isGroundWireConnected: 1 }

// prettier-ignore
const ROWS: readonly Row[] = [
  [0, '08:10', 1, POWER.off, 0, '检修'],
  [0, '08:30', 1, POWER.off, 1, '检修', 2, { hasWork: true }],
  [0, '07:40', 2, POWER.on, 2, '生产需要', 0],
  [-1, '16:20', 1, POWER.on, 1, '检修完成', 5, DONE],
  [-3, '09:05', 1, POWER.off, 0, '调试', 6, COMPLETED],
  [-5, '13:50', 2, POWER.off, 2, '事故', 3, { ...DONE, powerOperationResult: 2 }],
]

/**
 * Returns a list of one because `perCustomer` works with lists. A customer without a substation
 * gets empty lists; otherwise only the first substation and its first room are used.
 */
function makeBills(estate: Estate, customer: Customer): Bills[] {
  const [substation] = substationsOf(estate, customer.id)
  const bills: Bills = { command: [], operation: [], work: [] }
  if (!substation) return [bills]
  const [room] = roomsOf(estate, substation.id)
  const base = customer.id * PER_CUSTOMER

  ROWS.forEach(
    ([day, time, commandTicketType, operationType, place, reason, done, more], index) => {
      // Takes `hasWork` out, so that it does not end up as a field of the bill.
      const { hasWork, ...fields } = more ?? {}
      const id = base + index + 1
      // The rows ask for places 0 to 2, so the first room must have at least three panels that
      // feed a circuit.
      const circuit = room!.children[place]!
      // Minutes from the time of the order, on the day of the row: with 08:30, `at(-5)` is 08:25
      // and `at(40)` is 09:10.
      const at = (minutes: number) =>
        minuteText(
          dayjs(`${dayjs().add(day, 'day').format('YYYY-MM-DD')} ${time}`).add(minutes, 'minute'),
        )
      const shared = {
        customerId: customer.id,
        createdTime: at(-5),
        organization: substation.name,
        organizationHierarchyId: substation.id,
        operationType,
        commander: '沈国华',
        commandReceiver: '陈杰',
        commandTime: at(0),
        circuitHierarchyId: circuit.id,
        circuitName: circuit.name,
        circuitSerialNumber: circuit.serialNumber,
      }
      // `fields` must come last, or the defaults above it would undo what the row says about
      // status and result.
      const command: CommandBill = {
        ...shared,
        id,
        code: codeOf('ML', id),
        status: BILL.open,
        commandTicketType,
        powerOffTime: at(3),
        roomHierarchyId: room!.id,
        powerOffReason: reason,
        operationTicketId: done === undefined ? null : id,
        workTicketId: hasWork ? id : null,
        processComplete: false,
        powerOperationResult: null,
        checkedBy: null,
        isGroundWireConnected: null,
        ...fields,
      }
      bills.command.push(command)
      // Compared with undefined because 0 is a real value: the bill exists, but no step of it is
      // done.
      if (done !== undefined) {
        const { steps } = OPERATION_TEMPLATES[operationType === POWER.on ? 1 : 0]!
        // Both are read from the command after the row was laid over it. The voided row is
        // complete too, which is why `isVoided` is asked first for the status; it ends with 3 of 6
        // steps done and still gets an end time.
        const isOver = command.processComplete
        const isVoided = command.powerOperationResult === 2
        bills.operation.push({
          ...shared,
          id,
          code: codeOf('CZ', id),
          status: isVoided ? BILL.voided : isOver ? BILL.finished : BILL.open,
          ticketType: FROM.command,
          commandTicketId: id,
          commandTicketType,
          workTicketId: null,
          processComplete: command.processComplete,
          operationTask: taskOf(operationType, circuit.name, circuit.serialNumber),
          operationStepList: steps.map(([action, content], step) => ({
            order: step + 1,
            content: `${action}${circuit.name}(${circuit.serialNumber})${content}`,
            isDone: step < done,
          })),
          operationBeginTime: done > 0 ? at(12) : null,
          operationEndTime: isOver ? at(40) : null,
          operator: SIGNATURE,
          guardian: SIGNATURE,
          personInCharge: SIGNATURE,
          comment: isVoided ? '验电时发现带电显示异常，停止操作。' : null,
        })
      }
      // Hands over `at` as well, so that the times of the work count from the same order.
      if (hasWork) bills.work.push(makeWork(command, customer, at))
    },
  )
  return [bills]
}

/** The permit for the work that a command bill was given for, received and not yet begun. */
function makeWork(
  command: CommandBill,
  customer: Customer,
  at: (minutes: number) => string,
): WorkBill {
  // One object serves the bill and all its measures, so a change to it shows in each of them.
  const circuit = {
    id: command.circuitHierarchyId,
    hierarchyId: command.circuitHierarchyId,
    name: command.circuitName,
    serialNumber: command.circuitSerialNumber,
  }
  // `operateStatus` is left out: no measure has been carried out yet.
  const measures = WORK_TEMPLATES[0]!.measures.map(
    ([stepGroup, action, content], index): Measure => ({
      orderNumber: index + 1,
      stepGroup,
      action,
      content,
      whetherShowLoop: 1,
      circuitHierarchyId: [circuit.id],
      circuitHierarchyName: [circuit],
    }),
  )
  // For the order of 08:30 the bill is created at 08:40, accepted at 08:55 and planned from 09:30
  // to 16:30. The planned times get seconds added, as `at` stops at the minute.
  return {
    id: command.id,
    code: codeOf('GZ', command.id),
    customerId: customer.id,
    customerName: customer.name,
    createdTime: at(10),
    acceptSubstationHierarchyId: command.organizationHierarchyId,
    acceptSubstationHierarchyName: command.organization,
    commandTicketId: command.id,
    commandTicketType: command.commandTicketType,
    workTicketOrderItems: [],
    workContent: '变压器年度检修：清扫、紧固、绝缘试验',
    planStartTime: `${at(60)}:00`,
    planEndTime: `${at(60 * 8)}:00`,
    workPlaceName: '10kV高压配电室',
    workPlaceId: command.roomHierarchyId,
    circuitHierarchyId: [circuit.id],
    circuitHierarchyName: [circuit],
    safetyMeasure: {
      safetyMeasureItems: measures,
      safetyWorkUserSign: SIGNATURE,
      safetyDutyUserSign: SIGNATURE,
      safetyAcceptTime: at(25),
      safetyPermitUserSign: null,
      safetyPermitDutyUserSign: null,
    },
    executionResult: null,
    content: null,
    completeWorkUserSign: null,
    completeTime: null,
    processComplete: false,
  }
}

const held = perCustomer(makeBills)

/** The bills of one customer; every feature sees and changes the same. */
export const billsOf = (estate: Estate, customerId: number): Bills =>
  held(estate, customerId)[0] ?? { command: [], operation: [], work: [] }
