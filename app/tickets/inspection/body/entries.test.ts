import { isLeftOut, mayFillIn, NO_ENTRIES, type Entries } from './entries'

const [NOT_STARTED, EXECUTING, CLOSED, SUBMITTED, SENT_BACK] = [1, 2, 3, 4, 9]
const typed: Entries = { items: { '0.0': { Result: '5' } }, begunAt: EXECUTING }

test.each<[string, number, Entries, boolean]>([
  ['under way', EXECUTING, typed, false],
  ['handed in by others', SUBMITTED, typed, true],
  ['closed since', CLOSED, { ...NO_ENTRIES, summary: 'All well' }, true],
  ['handed in by others and sent back since', SENT_BACK, typed, true],
  ['entered after it was sent back', SENT_BACK, { ...typed, begunAt: SENT_BACK }, false],
  ['the word of whoever approves it', SUBMITTED, { ...NO_ENTRIES, conclusion: 'Agreed' }, false],
])('entries are out of date: %s', (_, Status, entries, isOut) => {
  expect(isLeftOut({ Id: 7, Status }, entries)).toBe(isOut)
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
