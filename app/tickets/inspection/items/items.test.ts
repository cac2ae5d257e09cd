import type { InspectionContent, InspectionSubItem } from '@/app/offline/records/ticketRecords'
import { changedItems, withEdits } from './itemEdits'
import { answerOf, hasWrongReading, isComplete, progressOf } from './itemRules'

const item = (ValueType: number, ...SubItems: readonly InspectionSubItem[]) => ({
  ValueType,
  SubItems,
})

test.each<[unknown, { refused: boolean; complete: boolean }]>([
  ['5.', { refused: false, complete: true }],
  ['.5', { refused: true, complete: true }],
  ['-.5', { refused: false, complete: true }],
  ['1e3', { refused: false, complete: true }],
  ['12a', { refused: true, complete: true }],
  [0, { refused: false, complete: true }],
  [' ', { refused: false, complete: false }],
  [null, { refused: false, complete: false }],
  [undefined, { refused: true, complete: false }],
])('the reading %j', (Result, { refused, complete }) => {
  const items = [item(2, { Result })]
  expect([hasWrongReading(items), isComplete(items)]).toEqual([refused, complete])
})

test('"no" is an answer, also as text, and only readings have to be numbers', () => {
  const checks = [{ Result: false }, { Result: 'false' }, { Result: 'true' }, {}]
  expect(checks.map(answerOf)).toEqual([false, false, true, undefined])
  expect(progressOf(item(1, ...checks))).toEqual({ done: 3, all: 4 })
  expect(hasWrongReading([item(1, ...checks)])).toBe(false)
})

test('entries are laid over what the service holds now, and leave the rest alone', () => {
  const form = (Comment: string): InspectionContent => [
    { MainItems: [item(1, { Result: null }), item(2, { Result: '1', Comment }, { Result: '2' })] },
    { unknown: 'kept' } as object,
  ]
  const edits = { '1.1': { Result: '3' } }
  const [first, second] = [withEdits(form('before'), edits)!, withEdits(form('since'), edits)!]
  expect(second[0]!.MainItems![1]!.SubItems).toEqual([
    { Result: '1', Comment: 'since' },
    { Result: '3' },
  ])
  expect(second[1]).toEqual({ unknown: 'kept' })
  expect(first[0]!.MainItems![0]).toEqual(item(1, { Result: null }))
  expect(changedItems(form(''), edits)).toEqual([
    item(2, { Result: '1', Comment: '' }, { Result: '3' }),
  ])

  // Rows that were not typed in keep their record, and are not drawn again.
  const loaded = form('')
  const shown = withEdits(loaded, edits)!
  const next = withEdits(loaded, { ...edits, '1.0': { Result: '9' } })!
  expect(next[0]!.MainItems![1]!.SubItems![1]).toBe(shown[0]!.MainItems![1]!.SubItems![1])
})
