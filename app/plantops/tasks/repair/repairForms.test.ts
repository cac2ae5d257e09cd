/*
 * Checks how the repair forms are filled: the sections of an existing order, from its data, its
 * records and the current user, and the sections for a new order. Every test starts from a freshly
 * built form. The helpers for places, pictures and row values write into the form they are given,
 * so the tests look at that same object afterwards.
 */
import { RepairAddRowType, RepairStatus } from '../../common/plantOpsEnums'
import {
  configFileAttribute,
  configRepairPictures,
  InitialAddRepairInfo,
  updateRowValueWithType,
} from './repairAddData'
import {
  bindClassAndSystemCode,
  configRepairAbnormalImages,
  convertBasicMessage,
  InitialBasicMsgData,
} from './repairDetailData'

/**
 * User 5 is the executor, so user 6 in the table is a stranger. The device name is the text 'null'
 * and the plan date a real null; both must read '-'.
 */
const ORDER = { executorIds: [5], type: '3', source: 1, deviceName: 'null', planDate: null }
const LINE = { id: 1, taskId: 2, name: '更换', record: '轴承' }

test.each<[string, object, object, number, RepairStatus, boolean]>([
  ['an executor without lines', {}, { list: null }, 5, RepairStatus.initial, true],
  ['an executor with lines', {}, { list: [LINE] }, 5, RepairStatus.addHasRecordsNoInput, true],
  ['a finished order', { status: '已完成' }, { list: [LINE] }, 5, RepairStatus.view, false],
  ['somebody else', {}, { list: [LINE] }, 6, RepairStatus.view, false],
])('%s', (_, order, records, userId, repairStatus, canEdit) => {
  const form = convertBasicMessage(
    { ...ORDER, ...order },
    records,
    InitialBasicMsgData(),
    userId,
    '陈杰',
  )
  expect(form).toMatchObject([{ canEdit }, { canEdit, repairStatus }, { canEdit }])
  // Plan, device, type and source: none of them is known.
  const { data } = form[0] as unknown as { data: { subTitle: string }[] }
  expect([2, 6, 7, 8].map(row => data[row]!.subTitle)).toEqual(['-', '-', '-', '-'])
})

test('a system counts under any department, and only whole ids name a picture', () => {
  const tree = [
    { value: 1, label: '一课', children: [{ value: 10, label: '空调' }] },
    { value: 2, label: '二课', children: null },
  ]
  const form = InitialBasicMsgData()
  // The department code is a text while the tree holds numbers, and system 10 hangs under
  // department 1, not under 2.
  bindClassAndSystemCode({ departmentCode: '2', systemCode: 10 }, tree, form)
  // An expected array must match in length too, so exactly one picture may come out: id 3, and not
  // 35.
  configRepairAbnormalImages(form, [{ id: 5 }, { id: 3 }, { id: 35 }], '3, 5')
  expect(form[0]).toMatchObject({
    data: { 4: { subTitle: '二课' }, 5: { subTitle: '空调' } },
    pictures: [expect.stringMatching(/downloadFile\?id=3$/)],
  })
})

test('an upload is noted in the form for new orders; an answer that is none changes nothing', () => {
  const form = InitialAddRepairInfo()
  const picture = { uri: 'a', name: 'a.jpg', canRemove: false, needUpload: true }
  Object.assign(form[1]!, { images: [picture, { uri: 'b', canRemove: false, needUpload: true }] })
  // Text that is not JSON must neither throw nor set an id.
  configRepairPictures('<html>', form)
  expect(configFileAttribute(form)).toEqual([undefined, undefined])
  configRepairPictures('{"data":{"fileName":"a.jpg","id":77}}', form)
  expect(configFileAttribute(form)).toEqual([77, undefined])
  updateRowValueWithType('漏油', RepairAddRowType.faultDescription, form)
  expect(form[0]).toMatchObject({ data: { 8: { value: '漏油' } } })
})
