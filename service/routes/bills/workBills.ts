import { bodyOf, ID, recordList, TEXT } from '../../bodies'
import { BILL, FROM, type Measure, type WorkBill } from '../../estate/bills/billRecords'
import { billsOf, codeOf, minuteText, nextId, type Bills } from '../../estate/bills/bills'
import { CUSTOMERS } from '../../estate/customers'
import type { User } from '../../estate/users'
import { ownCustomer, type Feature } from '../../feature'
import { result } from '../../replies'
import { findBill, needRight, needThat, PATH } from './billRights'

const DONE = 2
const FAILED = 1
const PERSON_IN_CHARGE_CHANGED = 8
/** What a new bill does not hold yet. */
const NEW = {
  workTicketOrderItems: [],
  executionResult: null,
  content: null,
  completeWorkUserSign: null,
  completeTime: null,
}
type Items = WorkBill['workTicketOrderItems']

const withOperations = (bill: WorkBill, { operation }: Bills) => ({
  ...bill,
  workTicketOperationList: operation
    .filter(({ ticketType, workTicketId }) => ticketType === FROM.work && workTicketId === bill.id)
    .map(({ id, status, operationType, circuitHierarchyId }) => ({
      id,
      status,
      operationType,
      circuitHierarchyId,
    })),
})

/** The steps of the group that this one belongs to: its name can come again further down. */
function groupOf(steps: readonly Measure[], orderNumber?: number): readonly Measure[] {
  const place = steps.findIndex(step => step.orderNumber === orderNumber)
  const isOther = ({ stepGroup }: Measure) => stepGroup !== steps[place]?.stepGroup
  const from = steps.slice(0, place).findLastIndex(isOther) + 1
  const length = steps.slice(from).findIndex(isOther)
  return place < 0 ? [] : steps.slice(from, length < 0 ? undefined : from + length)
}

/** A failed test voids every bill of the job. */
function voidAll(bill: WorkBill, bills: Bills): void {
  for (const made of bills.operation) {
    const isLinked = made.workTicketId === bill.id || made.commandTicketId === bill.commandTicketId
    if (isLinked && made.status === BILL.open) made.status = BILL.voided
  }
}

export const workRoutes: Feature = (cloud, estate) => {
  const find = (user: User, id: number | string) => findBill(estate, user, 'work', id)

  cloud.get<{ Params: { id: string } }>(`${PATH}/work/info/:id`, ({ user, params }) => {
    needRight(user, 'readWork')
    const { bill, bills } = find(user, params.id)
    return result(withOperations(bill, bills))
  })

  const FILLED_IN = {
    schema: bodyOf({
      customerId: ID,
      acceptSubstationHierarchyId: ID,
      workContent: TEXT,
      workPlaceName: TEXT,
      planStartTime: TEXT,
      planEndTime: TEXT,
      circuitHierarchyName: recordList,
      safetyMeasure: { type: 'object' },
    }),
  }

  cloud.post<{ Body: WorkBill }>(`${PATH}/work/create`, FILLED_IN, ({ user, body }) => {
    needRight(user, 'writeWork')
    const customerId = ownCustomer(user, body.customerId)
    const bills = billsOf(estate, customerId)
    const id = nextId(customerId, bills.work)
    const command = bills.command.find(held => held.id === Number(body.commandTicketId))
    needThat(!command || command.workTicketId === null, '已生成工作票')
    const bill: WorkBill = {
      ...NEW,
      ...body,
      id,
      code: codeOf('GZ', id),
      customerName: CUSTOMERS.find(customer => customer.id === customerId)!.name,
      createdTime: minuteText(),
      commandTicketType: command?.commandTicketType ?? null,
      processComplete: false,
    }
    bills.work.push(bill)
    if (command) command.workTicketId = id
    return result(bill)
  })

  cloud.post<{ Body: WorkBill }>(
    `${PATH}/work/updateTicketMeasure`,
    FILLED_IN,
    ({ user, body }) => {
      needRight(user, 'writeWork')
      const { bill } = find(user, body.id)
      needThat(!bill.safetyMeasure.safetyDutyUserSign, '工作票已被接收，不能修改')
      Object.assign(bill, body)
      return result(true)
    },
  )

  type Signature = {
    id: number
    signType: 'safetyDutyUserSign' | 'safetyPermitUserSign' | 'safetyPermitDutyUserSign'
    signKey: string
  }
  cloud.post<{ Body: Signature }>(
    `${PATH}/work/updateTicketSign`,
    { schema: bodyOf({ id: ID, signType: TEXT, signKey: TEXT }) },
    ({ user, body: { id, signType, signKey } }) => {
      needRight(user, 'executeWork')
      const { safetyMeasure } = find(user, id).bill
      needThat(!safetyMeasure[signType], '已签名')
      safetyMeasure[signType] = signKey
      if (signType === 'safetyDutyUserSign') safetyMeasure.safetyAcceptTime = minuteText()
      return result(true)
    },
  )

  type Measures = { id: number; safetyMeasure: { safetyMeasureItems: Measure[] } }
  cloud.post<{ Body: Measures }>(
    `${PATH}/work/completeTicketMeasure`,
    { schema: bodyOf({ id: ID, safetyMeasure: { type: 'object' } }) },
    ({ user, body: { id, safetyMeasure } }) => {
      needRight(user, 'executeWork')
      const { bill, bills } = find(user, id)
      const { workTicketOperationList: made } = withOperations(bill, bills)
      needThat(!made.some(({ status }) => status === BILL.open), '请先完成关联的操作票')
      const [sent] = safetyMeasure.safetyMeasureItems
      for (const item of groupOf(bill.safetyMeasure.safetyMeasureItems, sent?.orderNumber)) {
        item.operateStatus = DONE
      }
      return result(true)
    },
  )

  /** Answers whether the whole job is complete with it. */
  cloud.post<{ Body: WorkBill }>(
    `${PATH}/work/updateTicketOrder`,
    { schema: bodyOf({ id: ID, workTicketOrderItems: recordList }) },
    ({ user, body }) => {
      needRight(user, 'executeWork')
      const { bill, bills } = find(user, body.id)
      const { workTicketOrderItems, executionResult = null, content = null } = body
      Object.assign(bill, { workTicketOrderItems, executionResult, content })
      if (executionResult === FAILED) voidAll(bill, bills)
      const command = bills.command.find(({ id }) => id === bill.commandTicketId)
      bill.processComplete = executionResult !== null
      if (command && bill.processComplete) {
        const powerOperationResult = executionResult === FAILED ? 2 : 1
        Object.assign(command, { processComplete: true, powerOperationResult })
      }
      return result(bill.processComplete)
    },
  )

  cloud.post<{ Body: { id: number; workTicketOrderItems: Items } }>(
    `${PATH}/work/updateDutyUser`,
    { schema: bodyOf({ id: ID, workTicketOrderItems: recordList }) },
    ({ user, body }) => {
      needRight(user, 'executeWork')
      const { bill } = find(user, body.id)
      const others = bill.workTicketOrderItems.filter(
        ({ orderNumber }) => orderNumber !== PERSON_IN_CHARGE_CHANGED,
      )
      bill.workTicketOrderItems = [...others, ...body.workTicketOrderItems]
      return result(true)
    },
  )

  cloud.post<{ Body: WorkBill }>(
    `${PATH}/work/updateTicketCompleted`,
    { schema: bodyOf({ id: ID, completeWorkUserSign: TEXT }) },
    ({ user, body: { id, completeWorkUserSign, content = null } }) => {
      needRight(user, 'executeWork')
      const { bill } = find(user, id)
      Object.assign(bill, { completeWorkUserSign, completeTime: minuteText(), content })
      return result(true)
    },
  )

  cloud.post<{ Body: { workTicketId: number; commandTicketId: number } }>(
    `${PATH}/work/updateCommandTicketRelation`,
    { schema: bodyOf({ workTicketId: ID, commandTicketId: ID }) },
    ({ user, body: { workTicketId, commandTicketId } }) => {
      needRight(user, 'executeWork')
      const { bill } = find(user, workTicketId)
      const { bill: command } = findBill(estate, user, 'command', commandTicketId)
      needThat(command.workTicketId === null, '命令票已关联其他工作票')
      bill.commandTicketId = command.id
      bill.commandTicketType = command.commandTicketType
      command.workTicketId = bill.id
      return result(true)
    },
  )
}
