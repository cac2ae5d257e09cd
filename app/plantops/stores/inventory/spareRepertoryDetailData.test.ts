/*
 * Checks the form helpers by building sections from a small count, editing them and comparing the
 * bodies that would be sent. The edits are made in place, so a form is built anew by `formOf` for
 * each case, and the return value of a change can be ignored.
 */
import { InventoryStatus } from '../../common/plantOpsEnums'
import {
  changeInventoryResult,
  changeInventoryStatus,
  checkHasNoSaveRecords,
  checkNoInventoryResults,
  configSaveDraftParams,
  configSpareRepertoryDataInfo,
  configSubmitParams,
  getCancelBeforeInventoryCount,
  InitialSpareRepertoryDetailInfo,
} from './spareRepertoryDetailData'
import { SpareRepertoryStatus } from './spareRepertoryStatus'

/**
 * Part 1 has the quantity 0 and must still land among the counted parts; part 2 has null and must
 * wait.
 */
const COUNT = {
  executionStatus: 'EXECUTING',
  list: [
    { id: 1, typeName: '轴承', inventoryResults: 0 },
    { id: 2, inventoryResults: null },
  ],
}
const formOf = (status: InventoryStatus, count: object = COUNT) =>
  configSpareRepertoryDataInfo(count, InitialSpareRepertoryDetailInfo(), status)

test.each([
  ['while it is counted', InventoryStatus.inventorying, '5'],
  // Quantities can't be typed then.
  ['at rest', InventoryStatus.initial, '0'],
])('%s, a part without a quantity is sent as not counted', (_, status, sent) => {
  // At rest there is no row for the buttons, so the second row from the end is the type, which has
  // no id. The typed 5 finds no match and the 0 stays.
  const form = changeInventoryResult('5', 1, true, formOf(status))
  const counted = { id: 1, inventoryResults: sent }
  expect(configSaveDraftParams(9, form)).toEqual({
    inventoryId: 9,
    list: [counted, { id: 2, inventoryResults: null }],
  })
  expect(configSubmitParams(9, form)).toEqual({ inventoryId: 9, list: [counted] })
  expect(checkNoInventoryResults(form)).toBe(true)
})

test('a counted part is opened again and given up', () => {
  const form = formOf(InventoryStatus.inventorying)
  changeInventoryStatus(1, true, form, SpareRepertoryStatus.editing)
  expect(checkHasNoSaveRecords(form)).toBe(true)
  changeInventoryStatus(1, true, form, SpareRepertoryStatus.edit)
  expect(checkHasNoSaveRecords(form)).toBe(false)
  // Part 1 was counted as 0, part 2 has null and part 3 isn't in the count: each gives 0.
  expect([1, 2, 3].map(id => getCancelBeforeInventoryCount(COUNT, id))).toEqual([0, 0, 0])
})

test.each<[object, string, boolean]>([
  [{}, '-', true],
  [{ executionStatus: 'FINISHED', planStartTime: '2026-03-02 08:00:00' }, '2026-03-02至-', false],
])('%j', (count, dates, canEdit) => {
  // Key 4 picks the fifth base row, the dates. An empty count leaves its dash; a missing end alone
  // gives a dash after the start day.
  expect(formOf(InventoryStatus.initial, count)).toMatchObject([
    { dataObj: { 4: { content: dates } } },
    { canEdit, showStart: canEdit, waitData: [], doneData: [] },
  ])
})
