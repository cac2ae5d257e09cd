/*
 * Runs the asset picker's reducer over a small tree of two buildings, with asset 13 chosen
 * beforehand. The cases follow folding, ticking and counting, and check that changes without a
 * target keep the very same state.
 */
import {
  changeBuildingHierarchyExpanded,
  loadCustomerAssets,
} from '@/app/assets/data/customerAssetActions'
import { updateAssetsSelectInfo } from '@/app/tickets/data/actions/formActions'
import { assetsSelectSlice } from './assetsSelectSlice'
import { testRun } from '@/app/core/testing/testRun'

const panel = { Id: 12, Name: 'Panel' }
/**
 * The null child must be skipped, and the number 13 must match the chosen text '13'.
 */
const buildings = [
  { Id: 1, Name: 'North', Children: [{ Id: 11, Children: [panel] }, null, { Id: 13 }] },
  { Id: 2, Name: 'South' },
]
const press = changeBuildingHierarchyExpanded(1, false)
/**
 * Row 2 is the panel's place among North's rows, which run 1, 11, 12, 13.
 */
const tick = (sectionId: number) =>
  updateAssetsSelectInfo({
    type: 'assetSelect',
    value: { rowData: panel, sectionId, rowId: 2 },
  })

function opened() {
  const run = testRun(assetsSelectSlice)
  // The choice comes before the answer because the counts are taken when the buildings arrive.
  run.send(updateAssetsSelectInfo({ type: 'assetInit', value: [{ Id: '13' }] }))
  run.ask(loadCustomerAssets(7)).answer(buildings)
  return run
}

test('buildings come folded, with all that stands in them and what is chosen of it', () => {
  const { data, sectionData } = opened().state()
  expect(data).toEqual([[], []])
  expect(sectionData.map(({ isExpanded, sCount }) => [isExpanded, sCount])).toEqual([
    [true, 1],
    [true, 0],
  ])
  expect(sectionData[0]?.allHierars.map(({ Id, showType }) => [Id, showType])).toEqual([
    [1, 2],
    [11, 3],
    [12, 4],
    [13, 3],
  ])
})

// The first press opens the building, the second folds it and the third opens it again with both
// marks in place.
test('a tick stays while its building is folded, and counts once', () => {
  const { send } = opened()
  send(press)
  send(tick(0))
  expect(send(press).data).toEqual([[], []])
  const shown = send(press)
  expect(shown.data?.[0]?.map(row => row.isSelect ?? false)).toEqual([false, false, true, true])
  expect(shown.sectionData[0]?.sCount).toBe(2)
  expect(shown.selectAssets).toEqual([{ Id: '13' }, panel])

  // The same tick sent again takes the panel out, so the count falls from 2 to 1.
  const unticked = send(tick(0))
  expect(unticked.data?.[0]?.[2]?.isSelect).toBe(false)
  expect(unticked.sectionData[0]?.sCount).toBe(1)
})

test('what names no building changes nothing', () => {
  const { state, send } = opened()
  const before = state()
  expect(send(changeBuildingHierarchyExpanded(99, false))).toBe(before)
  expect(send(tick(9))).toBe(before)
})
