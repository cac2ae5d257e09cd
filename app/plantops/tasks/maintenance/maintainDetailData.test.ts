/*
 * Checks how a maintenance task becomes form sections and how exits and tool loans become cards.
 * The same two projects serve the tests of the execution type and of the form, so a change to them
 * affects both.
 */
import {
  checkNoCompleteMaintain,
  convertBasicMessage,
  convertReceivingTools,
  convertSpareParts,
  getMaintainType,
  InitialBasicMsg,
} from './maintainDetailData'
import { MaintainItemsStatus } from './maintainItemsStatus'

const item = (id: number, more: object) => ({ id, ...more })
/**
 * Only item 2 names an executor type, and as a string. Project 2 says nothing, so the answer falls
 * back to project 1 and stays '2', while a flag gives a number.
 */
const PROJECTS = [
  { projectId: 1, items: [item(1, {}), item(2, { remark: '好', executorType: '2' })] },
  { projectId: 2, items: [item(3, { executeResult: '' })] },
]

test.each([
  [undefined, '2'],
  [false, 1],
  [true, 2],
])('by card %s', (isCard, type) => {
  expect(getMaintainType(PROJECTS, isCard)).toBe(type)
})

test.each<[string, object, boolean, MaintainItemsStatus[]]>([
  ['under way', {}, true, [MaintainItemsStatus.new, MaintainItemsStatus.edit]],
  ['finished', { status: '已完成' }, false, [MaintainItemsStatus.view, MaintainItemsStatus.view]],
])('a task %s', (_, task, isOpen, statuses) => {
  const basic = { executorIds: [5], ...task }
  const form = convertBasicMessage(basic, PROJECTS, InitialBasicMsg(), '陈杰', 5)
  expect(form.every(({ canEdit }) => canEdit === isOpen)).toBe(true)
  expect(form[1]).toMatchObject({
    data: [{ maintainItems: statuses.map(status => ({ status })) }, {}],
  })
  // Items 1 and 3 are still new in the open task. In the finished one all are view, so nothing
  // counts as incomplete.
  expect(checkNoCompleteMaintain(form)).toBe(isOpen)
})

test('parts that left with one exit share a card; a quantity of 0 is one', () => {
  // The zero must show as 0 and not as a dash.
  const part = { recipient: '陈杰', warehouseExitNo: 'CK-1', warehouseExitQuantity: 0 }
  const [card, ...others] = convertSpareParts([
    { ...part, id: 1, code: '' },
    { ...part, id: 2, code: 'B-2', recipient: '林悦' },
  ])
  expect(others).toEqual([])
  expect(card).toMatchObject({ id: 1, outboundNo: 'CK-1', recipients: '陈杰' })
  const values = card!.data.map(rows => rows.map(({ value }) => value))
  expect(values).toEqual([
    ['-', '-', 0, '-'],
    ['B-2', '-', 0, '-'],
  ])
  // The string '0' counts as lent, and a missing status as returned.
  const [lent, returned] = convertReceivingTools([{ id: 1, usageStatus: '0' }, { id: 2 }])
  expect([lent, returned].map(tool => tool!.data[0]![2]!.value)).toEqual(['已领用', '已归还'])
})
