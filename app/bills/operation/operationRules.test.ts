import { FINISHED, OPEN, VOIDED, type OperationBill } from '@/app/bills/data/billRecords'
import {
  canBeEdited,
  canBeSaved,
  stageOf,
  stepLook,
  withCircuit,
  withNewStep,
  withTick,
} from './operationRules'

const step = (content: string, isDone = false) => ({ order: 1, content, isDone })
const BILL: OperationBill = {
  id: 5,
  status: OPEN,
  operationBeginTime: '2026-03-05 08:30',
  operationStepList: [step('open', true), step('earth'), step('lock')],
}

test.each<[string, OperationBill, boolean, string]>([
  ['not begun', { ...BILL, operationBeginTime: undefined }, true, 'read'],
  ['begun', BILL, true, 'doing'],
  ['begun, for a reader', BILL, false, 'read'],
  ['finished', { ...BILL, status: FINISHED }, true, 'complete'],
  ['voided', { ...BILL, status: VOIDED }, false, 'complete'],
])('%s', (_, bill, mayExecute, stage) => {
  expect(stageOf(bill, mayExecute)).toBe(stage)
})

test('steps are ticked in their order, and only as they were read', () => {
  const looks = (bill: OperationBill, stage: Parameters<typeof stepLook>[2]) =>
    [0, 1, 2].map(place => stepLook(bill, place, stage))
  expect(looks(BILL, 'doing')).toEqual(['done', 'next', 'waiting'])
  expect(looks({ ...BILL, status: FINISHED }, 'complete')).toEqual(['done', 'done', 'done'])
  expect(looks({ ...BILL, status: VOIDED }, 'complete')).toEqual(['text', 'text', 'text'])

  const ticked = withTick(BILL, 1, step('earth'))
  expect(ticked?.operationStepList?.map(({ isDone }) => isDone)).toEqual([true, true, false])
  expect(withTick(BILL, 2, step('lock'))).toBeUndefined()
  expect(withTick(BILL, 0, step('open'))).toBeUndefined()
  expect(withTick(BILL, 1, step('another text'))).toBeUndefined()
  expect(withTick({ ...BILL, status: VOIDED }, 1, step('earth'))).toBeUndefined()
})

test('a begun bill is a record, and can be written no more', () => {
  expect(canBeEdited(BILL)).toBe(false)
  expect(canBeEdited({ ...BILL, operationBeginTime: undefined })).toBe(true)
})

test('a bill is saved with its parties, its steps and three signatures', () => {
  const signed = { operator: 'a', guardian: 'b', personInCharge: 'c' }
  const whole = { ...BILL, ...signed, commander: '沈国华', commandReceiver: '陈杰' }
  expect(canBeSaved(whole)).toBe(true)
  for (const field of ['commander', 'guardian', 'operationStepList'] as const) {
    expect(canBeSaved({ ...whole, [field]: undefined })).toBe(false)
  }
})

test('another circuit begins with no steps, and a new step names it', () => {
  const circuit = { hierarchyId: 9, name: '母联回路', serialNumber: 'AH6' }
  const bill = { ...BILL, ...withCircuit({ ...BILL, operationType: 1 }, circuit) }
  expect(bill).toMatchObject({
    operationTask: '送母联回路(AH6)高压电源',
    circuitHierarchyId: 9,
    operationStepList: [],
  })
  expect(withNewStep([step('a'), step('b')], 1, bill).map(({ content }) => content)).toEqual([
    'a',
    '母联回路(AH6)',
    'b',
  ])
})
