/*
 * Checks the form data of saved and new exits without rendering a screen. Each test fills an
 * initial form, takes its rows out with spareRows and passes them to the functions that change
 * them. Those functions change the held row objects, so the tests go on reading the same row
 * variable after each call. The lines made for the service are compared at the end of the count
 * tests.
 */
import { SpareOutStoreRowType, SpareOutStoreStatus } from '../../common/plantOpsEnums'
import {
  changeSpareOutStoreStatus,
  configExitStoreDetailList,
  configSpareOutStoreDataInfo,
  deleteSpareOutStore,
  InitialSpareOutStoreData,
  updateWithdrawalCountCount,
} from './spareOutStoreDetailData'
import {
  changeAddSpareOutStoreCancelAction,
  changeAddSpareOutStoreStatus,
  checkStoreHasZeroRecord,
  configStoreDetailList,
  configStoreHasZeroRecord,
  InitialAddSpareOutStoreInfo,
  updateAddSpareOutStore,
  updateDropdownOptions,
  updateSpareInfo,
  updateSpareOutStoreCount,
} from './spareOutStoreNewData'
import { spareRows } from './spareRows'

const { withdrawal, edit, editing } = SpareOutStoreStatus

// The columns are the typed text, the count held after the edit is done, and the quantity that is
// sent. Text within the range stays text and becomes a number only on sending.
test.each([
  ['3', '3', 3],
  ['7', 5, 5],
  ['2a', 5, 5],
  ['-2', 5, 5],
  ['', 0, null],
])('of 5 parts taken out, "%s" come back', (typed, shown, sent) => {
  const line = { id: 1, warehouseExitQuantity: 5, warehouseExitCancelQuantity: null }
  const { dataInfo } = configSpareOutStoreDataInfo(
    { detailList: [line] },
    InitialSpareOutStoreData(),
  )
  const [row] = spareRows(dataInfo)
  expect(row!.withdrawalCount).toBe(0)
  updateWithdrawalCountCount(dataInfo, typed, row!)
  // The status must change after the count: this step turns the empty text of the last case into
  // 0.
  changeSpareOutStoreStatus(dataInfo, withdrawal, row!)
  expect(row!.withdrawalCount).toBe(shown)
  expect(configExitStoreDetailList(dataInfo)).toMatchObject([
    { warehouseExitQuantity: 5, warehouseExitCancelQuantity: sent },
  ])
})

test('an exit without fields leaves the form at "-"', () => {
  const { dataInfo } = configSpareOutStoreDataInfo({}, InitialSpareOutStoreData())
  expect(dataInfo).toEqual(InitialSpareOutStoreData())
  // One key in the exit is enough to have the rows written, so this covers the fallback for a null
  // remark and for a missing time, not the untouched form.
  const [basic] = configSpareOutStoreDataInfo({ remark: null }, dataInfo).dataInfo
  expect(basic).toMatchObject({ remark: '-', dataObj: { 2: { content: '-' } } })
})

// The columns are the case, the stock, the typed text, the count held afterwards and the quantity
// sent. Empty text falls back to 1 when there is stock; an unknown stock counts as 0, so a typed
// "1" becomes 0.
test.each<[string, number | undefined, string, unknown, number]>([
  ['fewer than there are', 4, '2', '2', 2],
  ['more than there are', 4, '9', 4, 4],
  ['nothing typed', 4, '', 1, 1],
  ['an unknown stock', undefined, '1', 0, 0],
])('to take out: %s', (_, inventory, typed, shown, sent) => {
  // Part 8 has no editable flag and must not get a row, which the empty others below confirms.
  const form = updateSpareInfo(
    [{ id: 7, name: '轴承', inventory, editable: true }, { id: 8 }],
    InitialAddSpareOutStoreInfo(),
  )
  const [row, ...others] = spareRows(form)
  expect(others).toEqual([])
  expect(row!.spareOutStatus).toBe(editing)
  updateSpareOutStoreCount(form, typed, row!)
  changeAddSpareOutStoreStatus(form, edit, row!)
  expect(row!.outStoreCount).toBe(shown)
  expect(configStoreDetailList(form)).toEqual([
    { id: null, assetEntryId: 7, inventory, warehouseExitQuantity: sent },
  ])
  // Only the case that sends 0 names the part; the others give an empty text.
  expect(configStoreHasZeroRecord(form)).toBe(sent === 0 ? '轴承' : '')
  // Nothing comes back from a new exit.
  expect(checkStoreHasZeroRecord(form)).toBe('')
  // Cancelling sets the count to the starting one, not to the one before the edit: with a stock of
  // 4, both "2" and 4 go back to 1.
  changeAddSpareOutStoreCancelAction(form, editing, row!)
  expect(row!.outStoreCount).toBe(inventory ? 1 : 0)
})

test('a part that is listed twice loses only the row that was pressed', () => {
  const exit = { detailList: [{ id: 1 }, { id: 1 }] }
  const { dataInfo } = configSpareOutStoreDataInfo(exit, InitialSpareOutStoreData())
  const [first, second] = spareRows(dataInfo)
  // The spread makes an equal copy, which must remove nothing. Only the held object does, in the
  // next line.
  expect(spareRows(deleteSpareOutStore(dataInfo, { ...first! }))).toHaveLength(2)
  expect(spareRows(deleteSpareOutStore(dataInfo, first!))).toEqual([second])
})

test('a related order says what the parts are for', () => {
  const form = InitialAddSpareOutStoreInfo()
  // The purpose comes in as label and value and is expected below as title and id.
  updateDropdownOptions(SpareOutStoreRowType.use, [{ label: '维修', value: '2' }], form)
  updateAddSpareOutStore({ code: 'WX-1', deviceName: '水泵' }, form, '维修')
  const fixed = { canEdit: false }
  // The numbers are positions in the rows of the basic section. Row 8, the remark, is no part of
  // the order and so stays open to editing.
  expect(form[0]).toMatchObject({
    data: {
      5: { value: '水泵', ...fixed },
      6: { value: '维修', dropdownOptions: [{ title: '维修', id: '2' }], ...fixed },
      7: { value: 'WX-1', ...fixed },
      8: { value: '', canEdit: true },
    },
  })
})
