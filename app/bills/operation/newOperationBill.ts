import dayjs from 'dayjs'
import { FROM_COMMAND, FROM_WORK, OPEN } from '@/app/bills/data/billRecords'
import type { CommandBill, OperationBill } from '@/app/bills/data/billRecords'
import type { WorkBill } from '@/app/bills/data/workBill'
import { TimeFormatYMDHMS } from '@/app/core/common/commonUtils'
import { taskOf } from './operationRules'

/** The operation that carries out a command. */
export function operationOfCommand(bill: CommandBill): OperationBill {
  const { circuitName = '', circuitSerialNumber, operationType } = bill
  return {
    status: OPEN,
    ticketType: FROM_COMMAND,
    commandTicketId: bill.id,
    commander: bill.commander,
    commandReceiver: bill.commandReceiver,
    commandTime: bill.commandTime,
    organization: bill.organization,
    organizationHierarchyId: bill.organizationHierarchyId,
    customerId: bill.customerId,
    operationType,
    circuitHierarchyId: bill.circuitHierarchyId,
    circuitName,
    circuitSerialNumber,
    operationTask: taskOf(operationType, { circuitName, circuitSerialNumber }),
  }
}

/** Switches a circuit of a work bill off before the work, or on after it. */
export function operationOfWork(
  bill: WorkBill,
  operationType: number,
  parties: Pick<WorkBill, 'commander' | 'commandReceiver'> = {},
): OperationBill {
  const { commander, commandReceiver } = parties
  return {
    status: OPEN,
    ticketType: FROM_WORK,
    workTicketId: bill.id,
    commandTime: dayjs().format(TimeFormatYMDHMS),
    organization: bill.acceptSubstationHierarchyName,
    organizationHierarchyId: bill.acceptSubstationHierarchyId,
    customerId: bill.customerId,
    operationType,
    ...(commander && commandReceiver && { commander, commandReceiver }),
  }
}
