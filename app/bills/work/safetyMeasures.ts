import { POWER_ON, type SubstationCircuit } from '@/app/bills/data/billRecords'
import type { WorkTemplateMeasure } from '@/app/bills/data/billLists'
import type { SafetyMeasureItem, WorkBill } from '@/app/bills/data/workBill'
import { circuitText } from '@/app/bills/widgets/circuitText'
import { sameId, type Id } from '@/app/core/common/id'
import type { Edits } from './workEdits'

type Steps = readonly SafetyMeasureItem[]

export const DONE = 2
const OPEN_OPERATION = 1
const WITH_CIRCUITS = 1
const WITHOUT_CIRCUITS = 2

export const stepsOf = (bill: WorkBill): Steps => bill.safetyMeasure?.safetyMeasureItems ?? []

/** Steps that follow each other and are completed with one tap. */
export type StepGroup = {
  readonly name: string
  /** The place of its first step among all. */
  readonly from: number
  readonly steps: Steps
  /** Groups are completed strictly in their order. */
  readonly progress: 'done' | 'next' | 'waiting'
}

export function groupsOf(steps: Steps): readonly StepGroup[] {
  const groups: { name: string; from: number; steps: SafetyMeasureItem[] }[] = []
  steps.forEach((step, from) => {
    const last = groups.at(-1)
    if (last?.name === step.stepGroup) last.steps.push(step)
    else groups.push({ name: step.stepGroup, from, steps: [step] })
  })
  const isDone = (group: { steps: Steps }) =>
    group.steps.every(({ operateStatus }) => operateStatus === DONE)
  const next = groups.findIndex(group => !isDone(group))
  return groups.map((group, place) => ({
    ...group,
    progress: isDone(group) ? 'done' : place === next ? 'next' : 'waiting',
  }))
}

/** The circuits have to be switched before their safety measures are. */
export const openOperationsOf = ({ workTicketOperationList: made = [] }: WorkBill) =>
  made.filter(({ status }) => status === OPEN_OPERATION)

/**
 * The request that completes the group whose first step has this index; undefined if it is not the
 * group's turn. By the index, since two groups can have the same name.
 */
export function groupDone(bill: WorkBill, from: number): Steps | undefined {
  const group = groupsOf(stepsOf(bill)).find(({ progress }) => progress === 'next')
  if (group?.from !== from || openOperationsOf(bill).length > 0) return undefined
  return group.steps.map(step => ({ ...step, operateStatus: DONE })).reverse()
}

const NOTHING = { name: '', serialNumber: '' }

export function stepText(step: SafetyMeasureItem, number: number): string {
  const circuits = (step.circuitHierarchyName ?? []).map(circuit =>
    circuitText({ ...NOTHING, ...circuit }),
  )
  return `${number}.${step.action}${circuits.join('、')}${step.content}`
}

const numbered = (steps: Steps): Steps =>
  steps.map((step, index) => ({ ...step, orderNumber: index + 1 }))

/** In saved bills, the id of a circuit has another name. */
export const withId = (circuit: SubstationCircuit): SubstationCircuit => ({
  ...circuit,
  id: circuit.id ?? circuit.hierarchyId,
})
export const circuitsOf = (circuits: readonly SubstationCircuit[] = []) => circuits.map(withId)

const circuitFields = (circuits: readonly SubstationCircuit[]) => ({
  circuitHierarchyId: circuits.map(({ id }) => id as Id),
  circuitHierarchyName: circuits,
})

type Operation = ReturnType<typeof openOperationsOf>[number]

/** An operation bill by what it switches. */
export function operationText(
  bill: WorkBill,
  { operationType, circuitHierarchyId }: Operation,
): string {
  const circuit = circuitsOf(bill.circuitHierarchyName).find(({ id }) =>
    sameId(id, circuitHierarchyId),
  )
  const kind = operationType === POWER_ON ? '送电操作票' : '停电操作票'
  return circuit ? `${kind} ${circuitText(circuit)}` : kind
}

/** Every step of a template is for all circuits of the bill. */
export const stepsFrom = (template: readonly WorkTemplateMeasure[], bill: WorkBill): Steps =>
  template.map(({ safetyMeasures, action, operationContent }, index) => ({
    orderNumber: index + 1,
    stepGroup: safetyMeasures,
    action,
    content: operationContent,
    whetherShowLoop: WITH_CIRCUITS,
    ...circuitFields(circuitsOf(bill.circuitHierarchyName)),
  }))

export type WrittenStep = {
  readonly action: string
  readonly content: string
  readonly circuits: readonly SubstationCircuit[]
}

export const withStep = (steps: Steps, place: number, written: WrittenStep): Steps => {
  const { action, content, circuits } = written
  return steps.map((step, index) =>
    index === place ? { ...step, action, content, ...circuitFields(circuits) } : step,
  )
}

export function withNewStep(
  steps: Steps,
  place: number,
  stepGroup: string,
  { action, content, circuits }: WrittenStep,
): Steps {
  const step: SafetyMeasureItem = {
    orderNumber: 1,
    stepGroup,
    action,
    content,
    whetherShowLoop: circuits.length > 0 ? WITH_CIRCUITS : WITHOUT_CIRCUITS,
    ...circuitFields(circuits),
  }
  return numbered([...steps.slice(0, place), step, ...steps.slice(place)])
}

export const withoutStep = (steps: Steps, place: number): Steps =>
  numbered(steps.filter((_, index) => index !== place))

/** A circuit that comes to the bill comes to each of its steps, and leaves them with it. */
export function withCircuits(
  bill: WorkBill,
  selection: readonly SubstationCircuit[],
  wasSelected: boolean,
  circuit: SubstationCircuit,
): Edits {
  const steps = stepsOf(bill).map(step => {
    const others = circuitsOf(step.circuitHierarchyName).filter(({ id }) => !sameId(id, circuit.id))
    return { ...step, ...circuitFields(wasSelected ? others : [...others, circuit]) }
  })
  return { ...circuitFields(selection), 'safetyMeasure.safetyMeasureItems': steps }
}

/** Another place has other circuits, and so other steps. */
export const WITHOUT_CIRCUITS_AND_STEPS: Edits = {
  ...circuitFields([]),
  'safetyMeasure.safetyMeasureItems': [],
}
