/*
 * Checks the pure rules behind an inspection form, from picking the groups of a place to reading
 * meters, building results and filling the sections. Raw groups made by one helper go through
 * configTaskInfoMessage where a rule needs form rows, and the rules then change those rows in
 * place. Order therefore matters inside a test: a second call sees what the first one left behind.
 */
import { InspectionDetailItemType } from '../../common/plantOpsEnums'
import {
  configTaskInfoMessage,
  convertInspectionBasic,
  convertInspectionRange,
  convertInspectionStatus,
  convertInspectionTask,
  findSceneIdBySceneCode,
  InitialDetailInfo,
} from './inspectionDetailData'
import { InspectionRangeStatus, InspectionTaskStatus } from './inspectionEnums'
import type { InspectionSection, TaskGroupRecord } from './inspectionRecords'
import {
  groupsOf,
  hasMeters,
  isComplete,
  resultsOf,
  takeReadings,
  takeUnread,
  yesAndNo,
  type TaskObject,
} from './taskInfoRules'

/**
 * The first item has both a tag id and an abbreviation and no answer, the second only an
 * abbreviation and the answer '7'. Item ids are ten times the group id, so group 2 holds items 20
 * and 21 and no two groups share an id.
 */
const group = (id: number, deviceId: number | string | null, sceneId = 31): TaskGroupRecord => ({
  id,
  name: `G${id}`,
  type: '抄表类',
  sceneId,
  deviceId,
  projectItems: [
    { id: id * 10, name: 'U', contentType: 2, tagId: 901, tagAbbreviation: 'U_A', maxValue: 100 },
    { id: id * 10 + 1, name: 'I', contentType: 2, tagAbbreviation: 'I_A', inspectResult: '7' },
  ],
})

test.each<[string, TaskObject, number[]]>([
  ['a device', { deviceId: '7', deviceCode: 'P-1' }, [2]],
  ['a device without a code', { deviceId: 7, deviceCode: '' }, []],
  ['a scene has only its own groups', { sceneId: 31, code: 'HXJ' }, [1, 3]],
])('%s', (_, place, ids) => {
  // Groups 1 and 3 show that a device id of null and one of 0 both count as naming no device.
  // Group 4 names none either, but drops out because it belongs to scene 32.
  const groups = [group(1, null), group(2, 7), group(3, 0), group(4, null, 32)]
  expect(groupsOf(groups, place).map(({ id }) => id)).toEqual(ids)
})

test('meters are read once unasked; the first reading that fits counts, if it has a value', () => {
  const groups = configTaskInfoMessage([group(1, 0), group(2, null)])
  // Having meters does not depend on a device, so both groups pass. Only the first is taken
  // unasked, since the second has a null device id while 0 counts as given. Taking it marks it,
  // which is why the same call then finds nothing.
  expect(groups.map(hasMeters)).toEqual([true, true])
  expect(takeUnread(groups)).toEqual([groups[0]])
  expect(takeUnread(groups)).toEqual([])

  const results = () => groups[0]!.data.map(({ inspectResult }) => inspectResult)
  expect(isComplete(groups)).toBe(false)
  takeReadings(groups, [
    { Abbreviation: 'U_A', Value: 229.8 },
    { TagId: 901, Value: 231 },
    { Abbreviation: 'I_A', Value: null },
    { Abbreviation: 'I_A', Value: 9 },
  ])
  expect(results()).toEqual(['229.8', '7'])
  expect(isComplete(groups)).toBe(true)
})

test.each<[boolean | undefined, number[]]>([
  [true, [2, 2]],
  [false, [1, 1]],
  [undefined, [2, 1]],
])('by card %s: executor types %j', (isCard, types) => {
  const items = [
    { id: 1, executorType: 2 },
    { id: 2, executorType: null },
  ]
  // Without a flag, each item keeps its own executor type: 2 stays 2 and null becomes 1. A given
  // flag overrides both.
  const groups = configTaskInfoMessage([{ id: 1, name: 'G', projectItems: items }])
  const results = resultsOf(groups, { Id: 5, Name: 'chen' }, isCard, '2027-01-01 08:00:00')
  expect(results.map(({ executorType }) => executorType)).toEqual(types)
})

test.each([
  [undefined, ['', '']],
  ['正常,异常', ['正常', '异常']],
  ['正常', ['正常', '否']],
])('the options %s', (contentValue, choices) => {
  expect(yesAndNo({ contentValue })).toEqual(choices)
})

const { view, new: fresh, editInit } = InspectionTaskStatus
test.each<[string, string, number, number[]]>([
  ['an executor at work', '1', 5, [fresh, editInit]],
  ['a finished round', '4', 5, [view, view]],
  ['somebody else', '1', 6, [view, view]],
])('rows for %s', (_, executeStatus, userId, statuses) => {
  // The section is filled in place, so the assertions read this same object after the call.
  const tasks = {
    sectionType: InspectionDetailItemType.task,
    data: [],
  } as never as InspectionSection
  const range = { devices: [{ deviceId: 7, deviceName: 'P-1' }] }
  const basic = { executeStatus, executorIds: [5] }
  convertInspectionTask([group(2, 7)], range, basic, [tasks], userId)
  expect(tasks).toMatchObject({ data: [{ title: 'P-1#G2' }] })
  const [{ inspectionTasks }] = (
    tasks as never as { data: [{ inspectionTasks: { status: number }[] }] }
  ).data
  expect(inspectionTasks.map(({ status }) => status)).toEqual(statuses)
})

test('the form of a round is filled from its answers', () => {
  const scene = (sceneId: number, status: number, executorType = 1) => ({
    sceneId,
    code: 'A',
    name: `S${sceneId}`,
    status,
    executorType,
  })
  // Scene 1 is done and by card, scene 2 is waiting. Scene 3 must appear in neither range, which
  // the test does prove, because toMatchObject also compares the length of arrays.
  const scenes = [scene(1, 1, 2), scene(2, 0), scene(3, 2)]
  const form = InitialDetailInfo()
  convertInspectionRange({ scenes, devices: null }, form)
  convertInspectionBasic({ executeStatus: '3', planDate: null }, form, 5, '陈杰')
  expect(form).toMatchObject([
    { data: [{ subTitle: '-' }, { subTitle: '待执行' }, { subTitle: '-' }, { subTitle: '陈杰' }] },
    {
      canEdit: false,
      waiteRange: { scenes: [{ sceneId: 2 }], devices: [] },
      doneRange: { scenes: [{ sceneId: 1, status: InspectionRangeStatus.creditCard }] },
    },
    { canEdit: false },
  ])
  // All three scenes share the code 'A', and the one with status 0 is found although it is not the
  // first.
  expect(findSceneIdBySceneCode('A', scenes)).toBe(scenes[1])
  // A new form still shows the dash, so filling one form must not leak into the next.
  expect(InitialDetailInfo()[0]).toMatchObject({ data: [{}, { subTitle: '-' }, {}, {}] })
  expect([2, '5', 4].map(convertInspectionStatus)).toEqual(['', '', ''])
})
