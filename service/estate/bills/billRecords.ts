/** 1 open, 2 finished, 3 voided. */
export const BILL = { open: 1, finished: 2, voided: 3 } as const
/**
 * Compared with `operationType` of the bills, where it picks the step template and the verb of the
 * task.
 */
export const POWER = { on: 1, off: 2 } as const
/** What an operation bill was made from. */
export const FROM = { command: 1, work: 2 } as const

/**
 * `id` and `hierarchyId` carry the same number, that of the panel in the hierarchy.
 */
export type Circuit = { id: number; hierarchyId: number; name: string; serialNumber: string }

/** What all of them have. */
type Bill = {
  id: number
  code: string
  customerId: number
  /** When it came to be. */
  createdTime: string
}

/**
 * Name and serial number of the circuit are kept as text beside its id, so a bill can be shown
 * without asking the hierarchy.
 */
export type CommandBill = Bill & {
  status: number
  commandTicketType: number
  operationType: number
  organization: string
  organizationHierarchyId: number
  commander: string
  commandTime: string
  commandReceiver: string
  powerOffTime: string
  roomHierarchyId: number
  circuitHierarchyId: number
  circuitName: string
  circuitSerialNumber: string
  powerOffReason: string
  /**
   * Null while there is no operation bill. The bills made at the start share one number across all
   * three lists, so there it equals the command's own `id`.
   */
  operationTicketId: number | null
  workTicketId: number | null
  processComplete: boolean
  /**
   * Null as long as nothing was carried out; 2 makes `makeBills` void the operation bill, even
   * though the process counts as complete.
   */
  powerOperationResult: number | null
  checkedBy: string | null
  isGroundWireConnected: number | null
}

/**
 * `order` counts from 1, unlike the index of the list.
 */
export type Step = { order: number; content: string; isDone: boolean }

export type OperationBill = Bill & {
  status: number
  /**
   * One of `FROM`; with `FROM.command` the id of the command is in `commandTicketId`.
   */
  ticketType: number
  commandTicketId: number | null
  commandTicketType: number | null
  workTicketId: number | null
  processComplete: boolean
  organization: string
  organizationHierarchyId: number
  commander: string
  commandReceiver: string
  commandTime: string
  operationType: number
  circuitHierarchyId: number
  circuitName: string
  circuitSerialNumber: string
  operationTask: string
  operationStepList: Step[]
  /**
   * Stays null until the first step is done.
   */
  operationBeginTime: string | null
  operationEndTime: string | null
  operator: string
  guardian: string
  personInCharge: string
  comment: string | null
}

/** One step of the safety measures; 2 in `operateStatus` is done. */
export type Measure = {
  orderNumber: number
  stepGroup: string
  action: string
  content: string
  circuitHierarchyId?: number[]
  circuitHierarchyName?: Circuit[]
  whetherShowLoop?: number
  operateStatus?: number
}

/**
 * The signatures arrive in stages: a bill that was received but not permitted has the work and
 * duty signatures and `safetyAcceptTime`, while both permit signatures are null.
 */
export type WorkBill = Bill & {
  customerName: string
  acceptSubstationHierarchyId: number
  acceptSubstationHierarchyName: string
  commandTicketId: number | null
  commandTicketType: number | null
  /** Sections of the paper by number; each holds a JSON text. */
  workTicketOrderItems: { orderNumber: number; contentJson: string | null }[]
  workContent: string
  planStartTime: string
  planEndTime: string
  workPlaceName: string
  workPlaceId: number | null
  /**
   * Goes with `circuitHierarchyName`: the same circuits in the same order, once as ids and once in
   * full.
   */
  circuitHierarchyId: number[]
  circuitHierarchyName: Circuit[]
  safetyMeasure: {
    safetyMeasureItems: Measure[]
    safetyWorkUserSign: string | null
    safetyDutyUserSign: string | null
    safetyAcceptTime: string | null
    safetyPermitUserSign: string | null
    safetyPermitDutyUserSign: string | null
  }
  /** 2 passed, 1 failed. */
  executionResult: number | null
  content: string | null
  completeWorkUserSign: string | null
  completeTime: string | null
  processComplete: boolean
}
