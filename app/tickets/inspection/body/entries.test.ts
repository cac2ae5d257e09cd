import { dueEntries, mayFillIn, NO_ENTRIES, type Entries } from './entries'

const [NOT_STARTED, EXECUTING, CLOSED, SUBMITTED, SENT_BACK] = [1, 2, 3, 4, 9]
const form = (...results: string[]) => [
  { MainItems: [{ SubItems: results.map(Result => ({ Result })) }] },
]
const typed: Entries = {
  items: { '0.0': { Result: '5' }, '0.1': { Result: '6' } },
  seen: { '0.0': { Result: '' }, '0.1': { Result: '' } },
  knownStatus: EXECUTING,
}
const conclusion: Entries = { ...NO_ENTRIES, conclusion: 'Agreed' }

test.each<[string, number, Entries, string[], string[]]>([
  ['under way', EXECUTING, typed, ['8', '9'], ['0.0', '0.1']],
  ['handed in with them', SUBMITTED, typed, ['5', '6'], []],
  ['closed since', CLOSED, typed, ['', ''], []],
  ['sent back since', SENT_BACK, typed, ['', '9'], ['0.0']],
  ['sent back with them', SENT_BACK, typed, ['5.0', '6'], ['0.0', '0.1']],
  [
    'entered after it was sent back',
    SENT_BACK,
    { ...typed, knownStatus: SENT_BACK },
    ['8', '9'],
    ['0.0', '0.1'],
  ],
])('entries still count: %s', (_, Status, entries, results, places) => {
  const order = { Id: 7, Status, InspectionContent: form(...results) }
  expect(Object.keys(dueEntries(order, entries).items)).toEqual(places)
})

test('a remark still counts where others have taken the reading, and goes whole with theirs', () => {
  const remark = { Comment: 'Warm', Pictures: [{ PictureId: 'k' }] }
  const entries = { ...typed, items: { '0.0': { Result: '5', ...remark } } }
  const dueOver = (theirs: object) =>
    dueEntries(
      { Id: 7, Status: SENT_BACK, InspectionContent: [{ MainItems: [{ SubItems: [theirs] }] }] },
      entries,
    ).items
  expect(dueOver({ Result: '8' })).toEqual({ '0.0': remark })
  // The words have been saved, and the photo was added meanwhile.
  expect(dueOver({ Result: '8', Comment: 'Warm' })).toEqual({ '0.0': remark })
  expect(dueOver({ Result: '', Comment: 'Cold' })).toEqual({ '0.0': { Result: '5' } })
  expect(dueOver({ Result: '8', Comment: 'Cold' })).toEqual({})
})

test('entries wait while others have handed the inspection in without them', () => {
  const order = { Id: 7, Status: SUBMITTED, InspectionContent: form('', '') }
  const waiting = dueEntries(order, typed)
  expect(waiting).toEqual({ ...typed, knownStatus: SUBMITTED })
  expect(dueEntries(order, waiting)).toBe(waiting)
  expect(dueEntries({ ...order, Status: SENT_BACK }, waiting)).toBe(waiting)
})

test('a summary is left out like a check, and the word of whoever approves is not', () => {
  const order = { Id: 7, Status: SENT_BACK, Summary: 'Dry' }
  const written = { ...NO_ENTRIES, summary: 'Wet', seenSummary: '', knownStatus: EXECUTING }
  expect(dueEntries(order, written).summary).toBeUndefined()
  expect(dueEntries({ ...order, Summary: '' }, written)).toBe(written)
  expect(dueEntries({ ...order, Status: SUBMITTED }, conclusion)).toBe(conclusion)
})

test('an inspection is filled in by those who may carry it out, until it is handed in', () => {
  const statuses = [NOT_STARTED, EXECUTING, SUBMITTED, CLOSED, SENT_BACK]
  const openTo = (mayExecute: boolean) =>
    statuses.filter(Status =>
      mayFillIn({ Id: 7, Status }, { mayExecute, mayEdit: true, mayApprove: true }),
    )
  expect(openTo(true)).toEqual([NOT_STARTED, EXECUTING, SENT_BACK])
  expect(openTo(false)).toEqual([])
})
