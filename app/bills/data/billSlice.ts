import dayjs from 'dayjs'
import { payloadOf } from '@/app/core/common/actions'
import { TimeFormatYMDHM } from '@/app/core/common/commonUtils'
import { joinStore } from '@/app/core/common/lateSlices'
import { reducerOf } from '@/app/core/common/reducerOf'
import { combineSlices } from '@/app/core/common/slices'
import { billPagesSlice } from './billPages'
import { withoutNulls, type CommandBill, type OperationBill } from './billRecords'
import { fillCommandBill, getCommandBillById, saveCommandBill } from './commandRequests'
import { heldBills } from './heldBills'
import {
  finishOperateBill,
  loadOperateBillById,
  rejectOperateBill,
  saveOperateBill,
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

const groupDone = (items: readonly SafetyMeasureItem[] = [], group?: string) =>
  items.map(item => (item.stepGroup === group ? { ...item, operateStatus: DONE } : item))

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
  on(finishJobBillTask.answered, (bill, { body }) => {
    const group = body.safetyMeasure.safetyMeasureItems[0]?.stepGroup
    const safetyMeasureItems = groupDone(bill.safetyMeasure?.safetyMeasureItems, group)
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

/** The pages of bills, and those that were open since the app's start, by their kind. */
const billSlice = combineSlices({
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
  }),
  job: heldBills<WorkBill>({
    load: getJobBillById,
    read: readWorkBill,
    saves: [createJobBill],
    change: changeWorkBill,
  }),
})

export const selectBills = joinStore('monition', billSlice)
