/*
 * Checks how a consumables ticket becomes a form, how parts are added and removed, and what is
 * sent back. `formOf` builds the form from a sample ticket, and the tests read its three sections
 * by position. The last test runs a whole course on one form, where each step relies on what the
 * step before has changed.
 */
import { ConsumablesReplacementStatus, ConsumablesStatus } from '../../common/plantOpsEnums'
import {
  checkHasNoSaveRecords,
  configConsumablesSubmitParams,
  convertBasicMessage,
  didSelectedConsumables,
  InitialDetailInfo,
  removeConsumables,
} from './consumablesDetailData'
import type { ConsumablesTicket } from './consumablesRecords'

const { initial, edit, preview } = ConsumablesReplacementStatus
const { waitExecute, executing, complete } = ConsumablesStatus
/**
 * The pair separates "no quantity yet" from a quantity of zero: in a ticket under way, null opens
 * the row for editing, while 0 leaves it at `initial`.
 */
const PARTS = [
  { sparePartAssetId: 1, quantity: null },
  { sparePartAssetId: 2, quantity: 0 },
]
const USER = { Id: 12, TitleCode: 'T7' }

/**
 * The ticket is spread last so that a case can replace `PARTS`, even with null.
 */
const formOf = (ticket: ConsumablesTicket) =>
  convertBasicMessage({ spareList: PARTS, ...ticket }, InitialDetailInfo(), USER, '陈杰')

// The number 4 finds no status text and shows '-', yet the form is closed just as for '4'. An
// unknown code such as '2' is treated as waiting and stays editable.
test.each([
  ['3', '待执行', waitExecute, [initial, initial], true],
  ['1', '执行中', executing, [edit, initial], true],
  ['4', '已完成', complete, [preview, preview], false],
  [4, '-', complete, [preview, preview], false],
  ['2', '-', waitExecute, [initial, initial], true],
])('status %p', (status, text, listStatus, rows, canEdit) => {
  expect(formOf({ status, taskObject: '12' })).toMatchObject([
    { canEdit, data: { 7: { subTitle: text } } },
    { canEdit, status: listStatus, data: rows.map(inputStatus => ({ inputStatus })) },
    { canEdit },
  ])
})

// The user is named by `Id` or by `TitleCode`, in a text with commas or in an array. Whole entries
// count: '123,1' contains the characters 12 but does not name user 12.
test.each<[ConsumablesTicket['taskObject'], boolean]>([
  ['12,34', true],
  [[34, 12], true],
  ['T7', true],
  ['123,1', false],
  ['', false],
  [null, false],
])('%p names the user: %p', (taskObject, isNamed) => {
  expect(formOf({ taskObject })[0]!.canEdit).toBe(isNamed)
})

test('parts are chosen once, and the ticket goes back with them and its exits', () => {
  const exit = { warehouseExitNo: 'CK-1', recipient: '陈杰' }
  const ticket = {
    taskObject: [12, 34],
    code: 'HC-1',
    spareList: null,
    warehouseExitList: [
      { ...exit, id: 1 },
      { ...exit, id: 2 },
    ],
  }
  const form = formOf(ticket)
  const chosen = [
    { id: 1, name: '滤芯', code: 'LX' },
    { id: 2, name: '滤袋', code: 'LD' },
  ]
  const { selectedList } = didSelectedConsumables(form, chosen, [{ id: '1' }])
  // Part 1 was already chosen under the id '1', so it stays as it was and only part 2 is added.
  expect(selectedList.map(({ id }) => id)).toEqual(['1', 2])
  expect(checkHasNoSaveRecords(form)).toBe(true)
  const part = { sparePartAssetId: 2, sparePartCode: 'LD', quantity: 1, name: '滤袋' }
  // Two exits with the same number go back as a single 'CK-1'. Just the newly added part is
  // listed, with a quantity of 1.
  expect(configConsumablesSubmitParams(ticket, form)).toEqual({
    code: 'HC-1',
    taskObject: '12,34',
    spareList: [part],
    warehouseExitList: ['CK-1'],
  })

  const [row] = (form[1] as Extract<(typeof form)[number], { status: unknown }>).data
  // The row removed is part 2, so the earlier choice '1' remains. The check after it reads the
  // same `form` and now gives false, which shows that removal changes the form in place.
  expect(removeConsumables(row!, form, selectedList).consumablesList).toEqual([{ id: '1' }])
  expect(checkHasNoSaveRecords(form)).toBe(false)
})
