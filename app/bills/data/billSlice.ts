import dayjs from 'dayjs'
import { payloadOf } from '@/app/core/common/actions'
import { TimeFormatYMDHM } from '@/app/core/common/commonUtils'
import { joinStore } from '@/app/core/common/lateSlices'
import { reducerOf } from '@/app/core/common/reducerOf'
import { combineSlices, commonReducer } from '@/app/core/common/slices'
import { billPagesSlice } from './billPages'
import { withoutNulls, type CommandBill, type OperationBill } from './billRecords'
import { fillCommandBill, getCommandBillById, saveCommandBill } from './commandRequests'
import { heldBills } from './heldBills'
import {
  generateJobBill,
  generateOperateBill,
  loadAlarmById,
  resetAlarm,
  restoreBillInit,
} from './olderRequests'
import {
  finishOperateBill,
  loadOperateBillById,
  rejectOperateBill,
  saveOperateBill,
  signOperateBill,
} from './operationRequests'
import { readWorkBill, type SafetyMeasureItem, type WorkBill } from './workBill'
import {
  bindJobBillToCommandBill,
  createJobBill,
  editJobBill,
  finishJobBillTask,
  getJobBillById,
  recycleJobBill,
  signJobBill,
  updateJobBillOrder,
  updateJobBillOrderDuty,
} from './workRequests'

const DONE = 2
const thisMinute = () => dayjs().format(TimeFormatYMDHM)

/** Up to the first step of another group: the name can come again further down. */
function groupDone(items: readonly SafetyMeasureItem[] = [], from: number) {
  const next = items.findIndex(
    ({ stepGroup }, place) => place > from && stepGroup !== items[from]?.stepGroup,
  )
  const end = next < 0 ? items.length : next
  return items.map((item, place) =>
    place >= from && place < end ? { ...item, operateStatus: DONE } : item,
  )
}

const changeWorkBill = reducerOf<WorkBill>({}, on => [
  on([editJobBill.answered, updateJobBillOrderDuty.answered], (_, { bill }) => bill),
  on(updateJobBillOrder.answered, (_, action) =>
    payloadOf(action) ? { ...action.bill, processComplete: true } : action.bill,
  ),
  on(signJobBill.answered, (bill, { body: { signType, signKey } }) => {
    const isReceipt = signType === 'safetyDutyUserSign'
    const receipt = isReceipt && { safetyAcceptTime: thisMinute() }
    return { ...bill, safetyMeasure: { ...bill.safetyMeasure, [signType]: signKey, ...receipt } }
  }),
  on(finishJobBillTask.answered, (bill, { from }) => {
    const safetyMeasureItems = groupDone(bill.safetyMeasure?.safetyMeasureItems, from)
    return { ...bill, safetyMeasure: { ...bill.safetyMeasure, safetyMeasureItems } }
  }),
  on(recycleJobBill.answered, (bill, { body: { completeWorkUserSign } }) => ({
    ...bill,
    completeWorkUserSign,
    completeTime: thisMinute(),
  })),
  on(bindJobBillToCommandBill.answered, (bill, { body: { commandTicketId } }) => ({
    ...bill,
    commandTicketId,
  })),
])

const SIGNERS = { 1: 'operator', 2: 'guardian', 3: 'personInCharge' } as const
const changeOperationBill = reducerOf<OperationBill>({}, on => [
  on(signOperateBill.answered, (bill, { body: { signatureType, signatureKey } }) => ({
    ...bill,
    [SIGNERS[signatureType]]: signatureKey,
  })),
])

type OlderAlarm = { readonly isFetching: boolean; readonly data: object | null }
const NO_ALARM: OlderAlarm = { isFetching: false, data: null }
const olderAlarm = reducerOf(NO_ALARM, on => [
  on(loadAlarmById.asked, state => ({ ...state, isFetching: true })),
  on(loadAlarmById.answered, () => ({ isFetching: false, data: {} })),
  on([loadAlarmById.failed, resetAlarm], () => NO_ALARM),
])

/** Whether the service is making another bill from a command bill. */
const NO_GENERATION = { isPosting: false }
const generation = reducerOf(NO_GENERATION, (on, follow) => [
  follow(generateJobBill, 'isPosting', [true, false, false]),
  follow(generateOperateBill, 'isPosting', [true, false, false]),
  on(restoreBillInit, () => NO_GENERATION),
])

/** The pages of bills, and those that were open since the app's start, by their kind. */
const billSlice = combineSlices({
  monition: { reducer: commonReducer(olderAlarm, NO_ALARM) },
  monitionList: billPagesSlice,
  command: heldBills<CommandBill>({
    load: getCommandBillById,
    read: withoutNulls,
    saves: [saveCommandBill, fillCommandBill],
  }),
  operate: heldBills<OperationBill>({
    load: loadOperateBillById,
    read: withoutNulls,
    saves: [saveOperateBill, finishOperateBill, rejectOperateBill],
    change: changeOperationBill,
  }),
  job: heldBills<WorkBill>({
    load: getJobBillById,
    read: readWorkBill,
    saves: [createJobBill],
    change: changeWorkBill,
  }),
  generation: { reducer: generation },
})

export const selectBills = joinStore('monition', billSlice)
