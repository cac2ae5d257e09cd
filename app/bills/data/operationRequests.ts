import type { Id } from '@/app/core/common/id'
import { loadsFresh, writes } from '@/app/core/common/requests'
import { FINISHED, OPEN, VOIDED, type OperationBill } from './billRecords'

const PATH = '/ticketapi/v1/operationticket'

/** What a write is for, beside the record itself. */
const BEGIN = 1
const END = 2

export const loadOperateBillById = loadsFresh('OPERATE_BILL_LOAD_BY_ID', (billId: Id) => ({
  url: `${PATH}/view/${encodeURIComponent(billId)}`,
  billId,
}))

export const saveOperateBill = writes('OPERATE_BILL_SAVE', (bill: OperationBill) => ({
  url: `${PATH}/save`,
  body: { ...bill, status: OPEN },
}))

/** The service notes when the operation has begun. */
export const beginOperateBill = writes('OPERATE_BILL_SAVE', (bill: OperationBill) => ({
  url: `${PATH}/save`,
  body: { ...bill, actionType: BEGIN },
}))

/** Of the operator (1), the guardian (2) or the duty officer (3). Forms send theirs with the bill. */
type Signature = { readonly signatureType: 1 | 2 | 3; readonly signatureKey: string }

export const signOperateBill = writes(
  'OPERATE_BILL_SIGN',
  (body: Signature & { readonly id: Id }) => ({ url: `${PATH}/sign`, body, billId: body.id }),
)

export const finishOperateBill = writes('OPERATE_BILL_FINISH', (bill: OperationBill) => ({
  url: `${PATH}/finish`,
  body: { ...bill, status: FINISHED, actionType: END },
}))

export const rejectOperateBill = writes('OPERATE_BILL_REJECT', (bill: OperationBill) => ({
  url: `${PATH}/void`,
  body: { ...bill, status: VOIDED, actionType: END },
}))
