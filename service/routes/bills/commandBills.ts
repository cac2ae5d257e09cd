/*
 * Shows, creates, changes and completes command bills. A bill can be edited until an operation or
 * work bill is made from it. After the switching, operationBills.ts sets processComplete and the
 * result, and the supplement route then adds the closing details and finishes the bill. The
 * handlers write to the stored record itself, so the bill routes all see the same state.
 */
import { bodyOf, ID, NUMBER, TEXT } from '../../bodies'
import { BILL, type CommandBill } from '../../estate/bills/billRecords'
import { billsOf, codeOf, minuteText, nextId } from '../../estate/bills/bills'
import { ownCustomer, type Feature } from '../../feature'
import { result } from '../../replies'
import { findBill, needRight, needThat, PATH } from './billRights'

/** What only the service writes. */
const NEW = {
  status: BILL.open,
  operationTicketId: null,
  workTicketId: null,
  processComplete: false,
  powerOperationResult: null,
  checkedBy: null,
  isGroundWireConnected: null,
}

export const commandRoutes: Feature = (cloud, estate) => {
  cloud.get<{ Params: { id: string } }>(
    `${PATH}/commandticket/view/:id`,
    ({ user, params: { id } }) => {
      needRight(user, 'readCommand')
      return result(findBill(estate, user, 'command', id).bill)
    },
  )

  cloud.post<{ Body: CommandBill }>(
    `${PATH}/commandticket/save`,
    {
      schema: bodyOf({
        customerId: ID,
        organizationHierarchyId: ID,
        commander: TEXT,
        commandReceiver: TEXT,
        commandTime: TEXT,
        powerOffTime: TEXT,
        circuitHierarchyId: ID,
      }),
    },
    ({ user, body }) => {
      needRight(user, 'writeCommand')
      // A body without an id asks for a new bill; with one, the stored bill is changed.
      if (body.id === undefined) {
        const { command } = billsOf(estate, ownCustomer(user, body.customerId))
        const id = nextId(body.customerId, command)
        // Later spreads win: NEW and the fields after it override whatever the client sent under
        // those names.
        const bill = { ...body, ...NEW, id, code: codeOf('ML', id), createdTime: minuteText() }
        command.push(bill)
        return result(bill)
      }
      const { bill } = findBill(estate, user, 'command', body.id)
      needThat(
        bill.operationTicketId === null && bill.workTicketId === null,
        '已生成操作票或工作票，不能修改',
      )
      // Kept aside because the body is copied over the bill next and could carry other values for
      // them.
      const { id, code, createdTime } = bill
      // The check above proved both ticket ids null, so NEW cannot cut an existing link here.
      return result(Object.assign(bill, body, NEW, { id, code, createdTime }))
    },
  )

  cloud.post<{
    Body: { commandTicketId: number; checkedBy: string; isGroundWireConnected: number }
  }>(
    `${PATH}/commandticket/supplement`,
    { schema: bodyOf({ commandTicketId: ID, checkedBy: TEXT, isGroundWireConnected: NUMBER }) },
    ({ user, body: { commandTicketId, ...found } }) => {
      needRight(user, 'writeCommand')
      const { bill } = findBill(estate, user, 'command', commandTicketId)
      // Finishing sets the status below, so a second supplement of the same bill is refused.
      needThat(bill.processComplete && bill.status === BILL.open, '当前状态不能补全')
      return result(Object.assign(bill, found, { status: BILL.finished }))
    },
  )
}
