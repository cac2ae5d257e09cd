import { isRecord } from '@/app/core/common/json'
import type { Id } from '@/app/core/common/id'

// The three bills of a switching job, as the service keeps them. Times are texts, "YYYY-MM-DD HH:mm";
// a signature is the storage key of its picture. Each bill names the one that it was made from.

export const POWER_ON = 1
export const POWER_OFF = 2
/** Any other type of a command bill is an application. */
export const COMMAND = 1
/** How a bill stands. A command bill is never voided. */
export const OPEN = 1
export const FINISHED = 2
export const VOIDED = 3
/** What an operation bill was made from. */
export const FROM_COMMAND = 1
export const FROM_WORK = 2

export type CommandBill = {
  readonly id?: Id
  readonly code?: string
  readonly status?: number
  readonly commandTicketType?: number
  readonly operationType?: number
  readonly organization?: string
  readonly organizationHierarchyId?: Id
  readonly customerId?: Id
  readonly commander?: string
  readonly commandTime?: string
  readonly commandReceiver?: string
  /** When the order was received, or the application confirmed. */
  readonly powerOffTime?: string
  readonly roomHierarchyId?: Id
  readonly circuitHierarchyId?: Id
  readonly circuitName?: string
  readonly circuitSerialNumber?: string
  readonly powerOffReason?: string
  readonly createdTime?: string
  /** What a new bill says of its creation; the service answers `createdTime`. */
  readonly createTime?: string
  readonly operationTicketId?: Id
  readonly workTicketId?: Id
  /** The switching is done, on all the bills that follow from this one. */
  readonly processComplete?: boolean
  /** 1 for normal. */
  readonly powerOperationResult?: number
  readonly checkedBy?: string
  /** The earthing switch: 1 opened, 0 closed, 2 left as it was. */
  readonly isGroundWireConnected?: number
}

export type OperationStep = {
  readonly order: number
  readonly content: string
  readonly isDone: boolean
}

export type OperationBill = {
  readonly id?: Id
  readonly code?: string
  readonly status?: number
  readonly ticketType?: number
  readonly commandTicketId?: Id
  readonly commandTicketType?: number
  readonly workTicketId?: Id
  readonly processComplete?: boolean
  readonly organization?: string
  readonly organizationHierarchyId?: Id
  readonly customerId?: Id
  readonly commander?: string
  readonly commandReceiver?: string
  readonly commandTime?: string
  readonly operationType?: number
  readonly circuitHierarchyId?: Id
  readonly circuitName?: string
  readonly circuitSerialNumber?: string
  readonly operationTask?: string
  readonly operationStepList?: readonly OperationStep[]
  readonly operationBeginTime?: string
  readonly operationEndTime?: string
  readonly operator?: string
  readonly guardian?: string
  readonly personInCharge?: string
  readonly comment?: string
}

/** A circuit of a room. In saved bills and in the list of free ones, `hierarchyId` is its id. */
export type SubstationCircuit = {
  readonly id?: Id
  readonly hierarchyId?: Id
  readonly name: string
  readonly serialNumber?: string
}

const isThere = (value: unknown) => value !== null

/** A service writes null where it has nothing, also within lists: every rule would have to ask twice. */
export function withoutNulls<T extends object>(record: unknown): T | undefined {
  if (!isRecord(record)) return undefined
  const fields = Object.entries(record)
    .filter(([, value]) => isThere(value))
    .map(([name, value]) => [name, Array.isArray(value) ? value.filter(isThere) : value])
  return Object.fromEntries(fields) as T
}
