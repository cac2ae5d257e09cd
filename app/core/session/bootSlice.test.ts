import { bootSlice, clipboardNotice } from './bootSlice'

test.each([
  ['报警(012AB)', 'alarm', 'AB', '您有报警，请查看!'],
  ['(x-y) 工单(014AB12)', 'ticket', 'AB12', '您有工单，请查看!'],
  ['(019AB)', 'ticket', 'AB', '您有工单被驳回，请查看!'],
  ['too short: (012A)', null, null, null],
  ['another beginning (022AB)', null, null, null],
  ['an unknown kind (015AB)', null, null, null],
  ['(012', null, null, null],
])('%s', (text, itemType, itemId, content) => {
  expect(clipboardNotice(text)).toEqual({ itemType, itemId, content })
})

test('an empty clipboard changes nothing, a text without a notice ends the last one', () => {
  const held = clipboardNotice('(012AB)')
  const load = (content: string) => bootSlice.reducer(held, { type: 'LOAD_CLIPBOARD', content })
  expect(load('')).toBe(held)
  expect(load('shopping list').itemId).toBeNull()
})
