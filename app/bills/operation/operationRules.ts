import {
  FINISHED,
  FROM_COMMAND,
  OPEN,
  POWER_ON,
  VOIDED,
  type OperationBill,
  type OperationStep,
  type SubstationCircuit,
} from '@/app/bills/data/billRecords'
import type { OperationTemplateStep } from '@/app/bills/data/billLists'
import { circuitText } from '@/app/bills/widgets/circuitText'
import type { BillPermissions } from '@/app/core/session/billPermissions'

/** How a saved bill shows: its steps are ticked only by those who may carry it out. */
export type Stage = 'read' | 'doing' | 'complete'

export function stageOf(bill: OperationBill, mayExecute: boolean): Stage {
  if (bill.status === FINISHED || bill.status === VOIDED) return 'complete'
  return bill.operationBeginTime && mayExecute ? 'doing' : 'read'
}

/** Once begun, its steps are somebody's record of what was switched. */
export const canBeEdited = ({ status = OPEN, operationBeginTime }: OperationBill): boolean =>
  status === OPEN && !operationBeginTime

export const SIGNATURES = [
  ['operator', '操作人：'],
  ['guardian', '监护人：'],
  ['personInCharge', '值班负责人(值长)：'],
] as const
export type SignatureField = (typeof SIGNATURES)[number][0]

export const NO_SIGNATURES = { operator: '', guardian: '', personInCharge: '' } as const

export const isSigned = (bill: OperationBill): boolean => SIGNATURES.every(([field]) => bill[field])

export const canBeSaved = (bill: OperationBill): boolean =>
  Boolean(bill.commander && bill.commandReceiver && bill.operationStepList?.length) &&
  isSigned(bill)

export const isWrittenOut = (steps: readonly OperationStep[]): boolean =>
  steps.every(({ content }) => content.trim() !== '')

export const switchWord = (operationType?: number) => (operationType === POWER_ON ? '送' : '停')

type Circuit = Pick<OperationBill, 'circuitName' | 'circuitSerialNumber'>

const circuitOf = ({ circuitName, circuitSerialNumber }: Circuit) =>
  circuitText({ name: circuitName, serialNumber: circuitSerialNumber })

export const taskOf = (operationType: number | undefined, circuit: Circuit): string =>
  `${switchWord(operationType)}${circuitOf(circuit)}高压电源`

/** Another circuit has steps of its own. */
export function withCircuit(bill: OperationBill, circuit: SubstationCircuit) {
  const { name: circuitName, serialNumber: circuitSerialNumber, hierarchyId } = circuit
  const chosen = { circuitName, circuitSerialNumber, circuitHierarchyId: hierarchyId }
  return {
    ...chosen,
    operationTask: taskOf(bill.operationType, chosen),
    operationStepList: [],
  } satisfies Partial<OperationBill>
}

export const stepsFrom = (
  template: readonly OperationTemplateStep[],
  circuit: Circuit,
): readonly OperationStep[] =>
  template.map(({ order, action, operationContent }) => ({
    order,
    content: `${action}${circuitOf(circuit)}${operationContent}`,
    isDone: false,
  }))

export function withNewStep(
  steps: readonly OperationStep[],
  place: number,
  circuit: Circuit,
): readonly OperationStep[] {
  const step = { order: place, content: circuitOf(circuit), isDone: false }
  return [...steps.slice(0, place), step, ...steps.slice(place)]
}

export const numbered = (steps: readonly OperationStep[]): readonly OperationStep[] =>
  steps.map((step, index) => ({ ...step, order: index + 1 }))

/** Steps are switched strictly in their order. */
export const isNext = (steps: readonly OperationStep[], place: number): boolean =>
  steps.findIndex(({ isDone }) => !isDone) === place

export const isAllDone = ({ operationStepList = [] }: OperationBill): boolean =>
  operationStepList.every(({ isDone }) => isDone)

/** Undefined where the bill has no such step to tick any more. */
export function withTick(
  bill: OperationBill,
  place: number,
  { content }: OperationStep,
): OperationBill | undefined {
  const { operationStepList: steps = [] } = bill
  const isUnderWay = bill.status === OPEN && bill.operationBeginTime
  if (!isUnderWay || steps[place]?.content !== content || !isNext(steps, place)) return undefined
  return {
    ...bill,
    operationStepList: steps.map((step, index) =>
      index === place ? { ...step, isDone: true } : step,
    ),
  }
}

/** How a step shows: as text to write, as it reads, or with what has become of it. */
export type StepLook = 'input' | 'text' | 'done' | 'next' | 'waiting'

export function stepLook(bill: OperationBill, place: number, stage: Stage | 'edit'): StepLook {
  const { operationStepList: steps = [], status } = bill
  if (stage === 'edit') return 'input'
  if (stage === 'read' || status === VOIDED) return 'text'
  if (stage === 'complete' || steps[place]?.isDone) return 'done'
  return isNext(steps, place) ? 'next' : 'waiting'
}

/** The command bill gets the result of the job, once all of it is done or nothing more will be. */
export const awaitsResult = (bill: OperationBill): boolean =>
  bill.commandTicketId !== undefined && (bill.status === VOIDED || Boolean(bill.processComplete))

/** The bill that this one was made from, where the user may read it. */
export function originOf(
  { ticketType }: OperationBill,
  { command, job }: Pick<BillPermissions, 'command' | 'job'>,
): 'command' | 'work' | undefined {
  if (ticketType === FROM_COMMAND) return command.canRead && 'command'
  return job.canRead && 'work'
}
