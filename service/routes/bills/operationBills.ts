/*
 * Takes operation bills from creation through step-by-step saving to finishing or voiding.
 * Creating one from a command bill links the two, which also locks the command bill against edits.
 * Saves must respect the order of the steps, and ending a bill passes its outcome on to the
 * command bill through endOf. Create, save and end work on the stored records in place.
 */
import { bodyOf, ID, NUMBER, recordList, TEXT } from '../../bodies'
import { BILL, FROM, type OperationBill, type Step } from '../../estate/bills/billRecords'
import { billsOf, codeOf, minuteText, nextId, type Bills } from '../../estate/bills/bills'
import { ownCustomer, type Feature } from '../../feature'
import { result } from '../../replies'
import { findBill, needRight, needThat, PATH } from './billRights'

const BEGIN = 1
const RESULT = { normal: 1, abnormal: 2 } as const

type Sent = { Body: OperationBill & { actionType?: number } }

const SAVED = {
  schema: bodyOf({
    customerId: ID,
    ticketType: NUMBER,
    circuitHierarchyId: ID,
    commander: TEXT,
    commandReceiver: TEXT,
    operationStepList: recordList,
    operator: TEXT,
    guardian: TEXT,
    personInCharge: TEXT,
  }),
}

/** Nobody can undo what was switched, nor switch a step before the one above it. */
function needOrder(before: readonly Step[], after: readonly Step[]): void {
  // Steps are compared by position. A list cut short before a finished step is refused too, since
  // a missing step counts as not done.
  needThat(
    before.every(({ isDone }, index) => !isDone || after[index]?.isDone),
    '已完成的操作项不能撤销',
  )
  // Done steps must form an unbroken run from the top. For done, open, done, next is 1 and the
  // slice from there still holds a done step, so it is refused; with everything done, next is -1
  // and passes.
  const next = after.findIndex(({ isDone }) => !isDone)
  needThat(next < 0 || after.slice(next).every(({ isDone }) => !isDone), '请按顺序操作')
}

/** Once its switching is over, a command bill gets its result. */
function endOf(bills: Bills, bill: OperationBill, outcome: number): void {
  const command = bills.command.find(({ id }) => id === bill.commandTicketId)
  const work = bills.work.find(({ commandTicketId }) => commandTicketId === command?.id)
  // An abnormal outcome ends the process at once. A normal one waits while a work bill on the same
  // command has no result: the command bill then stays as it is and processComplete remains false.
  const isOver = outcome === RESULT.abnormal || !work || work.executionResult !== null
  bill.processComplete = isOver
  if (command && isOver) {
    Object.assign(command, { processComplete: true, powerOperationResult: outcome })
  }
}

export const operationRoutes: Feature = (cloud, estate) => {
  cloud.get<{ Params: { id: string } }>(
    `${PATH}/operationticket/view/:id`,
    ({ user, params: { id } }) => {
      needRight(user, 'readOperation')
      return result(findBill(estate, user, 'operation', id).bill)
    },
  )

  function create(bills: Bills, body: OperationBill): OperationBill {
    const id = nextId(Number(body.customerId), bills.operation)
    const command = bills.command.find(held => held.id === Number(body.commandTicketId))
    // Bills from work skip this check. Otherwise the command bill must exist and be unbound; a
    // missing one gives undefined, which is not null, and is refused as well.
    needThat(body.ticketType === FROM.work || command?.operationTicketId === null, '已生成操作票')
    const bill = {
      ...body,
      id,
      code: codeOf('CZ', id),
      createdTime: minuteText(),
      commandTicketType: command?.commandTicketType ?? null,
      processComplete: false,
      operationBeginTime: null,
      operationEndTime: null,
    }
    bills.operation.push(bill)
    // Set after the bill is stored; from here on a second operation bill for this command is
    // refused unless it comes from work.
    if (command) command.operationTicketId = id
    return bill
  }

  cloud.post<Sent>(`${PATH}/operationticket/save`, SAVED, ({ user, body }) => {
    needRight(user, 'writeOperation')
    if (body.id === undefined) {
      return result(create(billsOf(estate, ownCustomer(user, body.customerId)), body))
    }
    const { bill } = findBill(estate, user, 'operation', body.id)
    // Split off because actionType is an instruction for this save, not a field to keep on the
    // bill.
    const { actionType, ...sent } = body
    needThat(bill.status === BILL.open, '操作票已结束')
    needOrder(bill.operationStepList, sent.operationStepList)
    const { id, code, createdTime, operationBeginTime } = bill
    // A plain save keeps the stored begin time, whatever the body says.
    const begun = actionType === BEGIN ? minuteText() : operationBeginTime
    return result(Object.assign(bill, sent, { id, code, createdTime, operationBeginTime: begun }))
  })

  // Builds the handler for both ways to end a bill; they differ in the status and the outcome
  // alone.
  const end =
    (status: number, outcome: number) =>
    ({ user, body }: { user: Parameters<typeof needRight>[0]; body: Sent['Body'] }) => {
      needRight(user, 'writeOperation')
      const { bill, bills } = findBill(estate, user, 'operation', body.id)
      needThat(bill.status === BILL.open, '操作票已结束')
      // Read from the stored bill, so steps must be saved before finishing; those in this body are
      // not used.
      const isDone = bill.operationStepList.every(step => step.isDone)
      // Voiding is allowed with steps still open.
      needThat(status === BILL.voided || isDone, '还有未完成的操作项')
      // The comment is the one field taken from the body.
      Object.assign(bill, { comment: body.comment, status, operationEndTime: minuteText() })
      endOf(bills, bill, outcome)
      return result(bill)
    }
  cloud.post<Sent>(`${PATH}/operationticket/finish`, SAVED, end(BILL.finished, RESULT.normal))
  cloud.post<Sent>(`${PATH}/operationticket/void`, SAVED, end(BILL.voided, RESULT.abnormal))
}
