import type { Id } from '@/app/core/common/id'
import { loadsFresh, writes } from '@/app/core/common/requests'
import type { SafetyMeasure, SafetyMeasureItem, WorkBill } from './workBill'
import { sentItems, withFullTimes } from './workBill'

// `billId` names the bill that the answer changes, and `bill` is how it then is: the service answers
// only that it has taken the change.

const PATH = '/ticketapi/v1/work'
const PERSON_IN_CHARGE_CHANGED = 8

type SavedBill = WorkBill & { readonly id: Id }

export const getJobBillById = loadsFresh('JOB_BILL_GET_BY_ID', (billId: Id) => ({
  url: `${PATH}/info/${encodeURIComponent(billId)}`,
  billId,
}))

export const createJobBill = writes('JOB_BILL_CREATE', (bill: WorkBill) => ({
  url: `${PATH}/create`,
  body: withFullTimes(bill),
}))

/** What the issuer fills in, before the bill is received. */
export const editJobBill = writes('JOB_BILL_EDIT', (bill: SavedBill) => ({
  url: `${PATH}/updateTicketMeasure`,
  body: withFullTimes(bill),
  billId: bill.id,
  bill,
}))

export type SignType = Exclude<
  keyof SafetyMeasure,
  'safetyMeasureItems' | 'safetyWorkUserSign' | 'safetyAcceptTime'
>

/** The issuer's own signature travels with the bill. */
export const signJobBill = writes(
  'JOB_BILL_SIGN',
  (body: { readonly id: Id; readonly signType: SignType; readonly signKey: string }) => ({
    url: `${PATH}/updateTicketSign`,
    body,
    billId: body.id,
  }),
)

/** The steps of the group that begins at this place are done. */
export const finishJobBillTask = writes(
  'JOB_BILL_FINISH_TASK',
  (id: Id, from: number, safetyMeasureItems: readonly SafetyMeasureItem[]) => ({
    url: `${PATH}/completeTicketMeasure`,
    body: { id, safetyMeasure: { safetyMeasureItems } },
    billId: id,
    from,
  }),
)

/** With the signature of the issuer, who takes the bill back. */
export const recycleJobBill = writes('JOB_BILL_RECYCLE', (bill: SavedBill) => ({
  url: `${PATH}/updateTicketCompleted`,
  body: bill,
  billId: bill.id,
}))

export const updateJobBillOrder = writes('JOB_BILL_UPDATE_ORDER', (bill: SavedBill) => ({
  url: `${PATH}/updateTicketOrder`,
  body: { ...bill, workTicketOrderItems: sentItems(bill.workTicketOrderItems) },
  billId: bill.id,
  bill,
}))

/** Somebody else takes charge of the work; `whetherSign` with the signature of the issuer. */
export const updateJobBillOrderDuty = writes(
  'JOB_BILL_UPDATE_ORDER_DUTY',
  (bill: SavedBill, whetherSign = false) => ({
    url: `${PATH}/updateDutyUser`,
    body: {
      id: bill.id,
      workTicketOrderItems: sentItems(bill.workTicketOrderItems, PERSON_IN_CHARGE_CHANGED),
      whetherSign,
    },
    billId: bill.id,
    bill,
  }),
)

export const bindJobBillToCommandBill = writes(
  'JOB_BILL_BIND',
  (body: { readonly workTicketId: Id; readonly commandTicketId: Id }) => ({
    url: `${PATH}/updateCommandTicketRelation`,
    body,
    billId: body.workTicketId,
  }),
)
