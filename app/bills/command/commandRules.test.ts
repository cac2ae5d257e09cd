import { FINISHED, OPEN, type CommandBill } from '@/app/bills/data/billRecords'
import { getBillPermissions } from '@/app/core/session/billPermissions'
import { buttonsOf, isFilledIn, isReceivedTooEarly, resultOf, wordsOf } from './commandRules'

const EVERYTHING = getBillPermissions(['7102', '7104', '7108'])
const DONE = { status: OPEN, processComplete: true, powerOperationResult: 1 }

test.each<[string, CommandBill, string[]]>([
  ['new', { status: OPEN }, ['生成操作票', '生成工作票']],
  ['linked', { operationTicketId: 5, workTicketId: 6 }, ['查看操作票', '查看工作票']],
  ['switched', DONE, ['生成操作票', '补全命令票', '生成工作票']],
  ['completed', { ...DONE, isGroundWireConnected: 0 }, ['生成操作票', '生成工作票']],
  ['failed', { ...DONE, powerOperationResult: 2 }, ['生成操作票', '补全命令票', '(生成工作票)']],
  ['closed', { ...DONE, status: FINISHED }, ['生成操作票', '(生成工作票)']],
  ['closed with its work', { status: FINISHED, workTicketId: 6 }, ['生成操作票', '查看工作票']],
])('the buttons of a bill that is %s', (_, bill, titles) => {
  const shown = buttonsOf(bill, EVERYTHING).map(({ title, isDisabled }) =>
    isDisabled ? `(${title})` : title,
  )
  expect(shown).toEqual(titles)
  expect(buttonsOf(bill, getBillPermissions())).toEqual([])
})

test.each([
  ['2026-03-05 08:30', '2026-03-05 08:30', false],
  ['2026-03-05 08:30:40', '2026-03-05 08:30', false],
  ['2026-03-05 08:30', '2026-03-05 08:29', true],
  ['2026-03-05 08:30', undefined, false],
])('given at %s and received at %s', (commandTime, powerOffTime, isTooEarly) => {
  expect(isReceivedTooEarly({ commandTime, powerOffTime })).toBe(isTooEarly)
})

test('the words follow from the kind and the direction', () => {
  expect(wordsOf({ commandTicketType: 1, operationType: 1 }).title).toBe('送电命令票')
  expect(wordsOf({})).toMatchObject({ title: '停电申请票', from: { who: '申请人' } })
})

test('a closed earthing switch is 0, and filled in all the same', () => {
  expect(isFilledIn({ isGroundWireConnected: 0 }, ['isGroundWireConnected'])).toBe(true)
  expect(isFilledIn({}, ['isGroundWireConnected'])).toBe(false)
})

test('the result shows once the switching is over', () => {
  expect(resultOf({ status: OPEN, powerOperationResult: 1 })).toBeUndefined()
  expect(resultOf(DONE)).toBe('normal')
  expect(resultOf({ status: FINISHED, powerOperationResult: 3 })).toBe('abnormal')
})
