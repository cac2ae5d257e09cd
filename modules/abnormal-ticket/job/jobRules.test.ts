import type { JobFlow, JobSubItem } from '@/app/offline/records/jobRecords'
import { gapsOf, isCleanNumber, withExceptions } from './jobRules'

const meter = (result: JobSubItem['result'], minValue?: number, maxValue?: number) => ({
  name: 'U',
  valueType: 2,
  result,
  minValue,
  maxValue,
})
/** The service uses either name for the kind. */
const judgement = (result: JobSubItem['result']) => ({ valueType: 0, typeValue: 1, result })
const job = (...subItems: readonly JobSubItem[]): JobFlow => ({
  id: 7,
  mainItems: [{ id: 71, subItems }],
})

test.each<[JobSubItem, boolean | undefined]>([
  [meter('10', 10, 50), false],
  [meter(' 50 ', 10, 50), false],
  [meter('9', 10, 50), true],
  [meter('51', 10, 50), true],
  [meter('-1', 0), true],
  [meter('50', 0), false],
  [meter('7'), false],
  [meter('5.', 5), false],
  [meter('1e3', undefined, 999), true],
  [judgement(false), true],
  [judgement('false'), true],
  [judgement('true'), false],
  [{ valueType: 3, result: 'GZ-0718' }, undefined],
])('%j is marked %s', (check, exception) => {
  const [item] = withExceptions(job(check)).mainItems!
  expect([item!.subItems![0]!.exception, item!.exception]).toEqual([exception, exception || null])
})

test('a mark goes with its reason, and stays where there is no result', () => {
  const before = job({ ...judgement('true'), exception: true }, { ...meter(''), exception: true })
  const [item] = withExceptions({
    ...before,
    mainItems: [{ ...before.mainItems![0]!, exception: true }],
  }).mainItems!
  expect(item).toMatchObject({
    exception: null,
    subItems: [{ exception: false }, { exception: true }],
  })
})

test.each<[string, JobFlow, object]>([
  ['filled', job(meter('5'), judgement(false)), { isComplete: true }],
  ['a blank', job(meter(' ')), { isComplete: false }],
  ['what only the office can fill', job({ valueType: 3 }), { isComplete: false }],
  ['letters', job(judgement(null), meter('5 V'), meter('x')), { wrong: meter('5 V') }],
  ['no items', { id: 7, mainItems: null }, { isComplete: true }],
])('gaps in a job: %s', (_, checked, gaps) => {
  expect(gapsOf(checked)).toMatchObject(gaps)
})

test.each([
  ['5', true],
  ['-0.5', true],
  ['5.', false],
  ['.5', false],
  ['1,5', false],
  ['1.2.3', false],
  ['.', false],
])('"%s" is a clean number: %s', (text, isClean) => {
  expect(isCleanNumber(text)).toBe(isClean)
})
