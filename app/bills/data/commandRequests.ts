import type { Id } from '@/app/core/common/id'
import { loadsFresh, writes } from '@/app/core/common/requests'
import type { CommandBill } from './billRecords'

const PATH = '/ticketapi/v1/commandticket'

export const getCommandBillById = loadsFresh('COMMAND_BILL_BY_ID', (billId: Id) => ({
  url: `${PATH}/view/${encodeURIComponent(billId)}`,
  billId,
}))

export const saveCommandBill = writes('COMMAND_BILL_SAVE', (body: CommandBill) => ({
  url: `${PATH}/save`,
  body,
}))

export type Supplement = Pick<CommandBill, 'checkedBy' | 'isGroundWireConnected'>

/** What is known once the switching is done. */
export const fillCommandBill = writes(
  'COMMAND_BILL_Fill',
  (body: Supplement & { readonly commandTicketId: Id }) => ({ url: `${PATH}/supplement`, body }),
)
