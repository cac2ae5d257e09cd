/*
 * Checks the rules for both stages of a bucket change without rendering a screen: first choosing
 * the two persons, then entering batch number and remark. The cases start from one open task and
 * lay persons or texts over it. Ids appear both as text and as numbers, since the rules must match
 * them either way.
 */
import type { OrgUser } from '../gasBottles/airBottleActions'
import type { ExecutingInput, ForExecuteInput } from './acidBucketActions'
import { AcidBucketDetailToDoData, AcidBucketDoingDetail } from './acidBucketDetailData'
import type { AcidBucketTask } from './bucketTask'
import { doingForm, doingInput, enteredSince } from './doingRules'
import {
  faultOfPersons,
  isTakenByOthers,
  memberAmong,
  toDoForm,
  toDoInput,
  toDoSteps,
  type Chosen,
} from './toDoRules'

/**
 * Has no person ids, so isAssigned is false until a case adds one.
 */
const TASK: AcidBucketTask = {
  id: 8,
  deviceName: '硫酸单元',
  positionName: 'A',
  status: 'FORE_EXECUTE',
}
const CHEN = { Id: 1, RealName: '陈杰' }
/**
 * The first id is text while the user's Id is the number 1; memberAmong must still find him.
 */
const PEOPLE: readonly OrgUser[] = [
  { userId: '1', realName: '陈杰' },
  { userId: 2, realName: '林悦' },
]
const EMPTY: ForExecuteInput = { operator: '', confirm: '' }

const bothShown = (task: AcidBucketTask, user: object | null, chosen: Chosen = {}) => {
  const member = memberAmong(PEOPLE, user)
  const [, { dataObj }] = toDoForm(task, AcidBucketDetailToDoData(), member, chosen) as never as [
    unknown,
    { dataObj: { subTitle: string; canEdit: boolean }[] },
  ]
  const { operatorId, confirmId } = toDoInput(task, EMPTY, member, chosen)
  return {
    shown: dataObj.map(row => row.subTitle),
    canEdit: dataObj[0]!.canEdit,
    operatorId,
    confirmId,
  }
}

test.each<[string, AcidBucketTask, object | null, Chosen, ReturnType<typeof bothShown>]>([
  [
    'an open task offers the user himself',
    TASK,
    CHEN,
    {},
    { shown: ['陈杰', '陈杰'], canEdit: true, operatorId: 1, confirmId: 1 },
  ],
  [
    'a stranger has to choose',
    TASK,
    { Id: 9, RealName: '何婷' },
    {},
    { shown: ['请选择', '请选择'], canEdit: true, operatorId: undefined, confirmId: undefined },
  ],
  [
    'who was chosen stays when the task arrives again',
    TASK,
    CHEN,
    { confirm: '林悦', confirmId: 2 },
    { shown: ['陈杰', '林悦'], canEdit: true, operatorId: 1, confirmId: 2 },
  ],
  [
    'unless others have taken the task',
    { ...TASK, operator: '吴敏', operatorId: 3, confirm: '赵磊', confirmId: 4 },
    CHEN,
    { confirm: '林悦', confirmId: 2 },
    { shown: ['吴敏', '赵磊'], canEdit: false, operatorId: 3, confirmId: 4 },
  ],
  [
    'one person is enough for a taken task',
    { ...TASK, operator: '吴敏', operatorId: 3 },
    CHEN,
    {},
    { shown: ['吴敏', undefined] as never, canEdit: false, operatorId: 1, confirmId: 1 },
  ],
])('%s', (_, task, user, chosen, both) => {
  expect(bothShown(task, user, chosen)).toEqual(both)
})

// The checks run in order: operator, confirmer, then whether user 1 is one of them. Ids 2 and 3
// fail the last check; 2 and '1' pass.
test.each<[ForExecuteInput, string | undefined]>([
  [EMPTY, '请选择操作人'],
  [{ ...EMPTY, operator: '林悦', operatorId: 2 }, '请选择确认人'],
  [
    { operator: '林悦', operatorId: 2, confirm: '吴敏', confirmId: 3 },
    '确认人或操作人必须有一个是当前操作人',
  ],
  [{ operator: '林悦', operatorId: 2, confirm: '陈杰', confirmId: '1' }, undefined],
])('persons %j: %s', (input, fault) => {
  expect(faultOfPersons(input, 1)).toBe(fault)
})

test('a taken task can be started by its own people alone', () => {
  const taken = { ...TASK, operatorId: 1 }
  expect([toDoSteps(TASK, 5), toDoSteps(taken, '1'), toDoSteps(taken, 5)]).toEqual([
    ['save', 'start'],
    ['start'],
    [],
  ])
})

test('what was typed stays when the task arrives again, and what was saved is the service’s', () => {
  const held: ExecutingInput = { actualStartTime: '', actualEndTime: '', serialNo: '', remark: '' }
  const task = { ...TASK, serialNo: 'OLD', remark: 'old' }
  // An emptied field counts as typed: '' wins over 'OLD', while the absent remark falls back to
  // the task's 'old'.
  const typed = { serialNo: '' }
  expect(doingInput(task, held, typed)).toMatchObject({ serialNo: '', remark: 'old' })
  const rows = doingForm(task, AcidBucketDoingDetail(), true, typed)[1]!.dataObj
  // The first three rows are operator, confirmer and start time; the two after them can be typed
  // in.
  expect(rows.slice(3).map(({ subTitle }) => subTitle)).toEqual(['', 'old'])
  // 'A' was sent and the user typed on to 'AB', so the field is still unsaved, as is the remark
  // that was not sent.
  expect(enteredSince({ serialNo: 'A' }, { serialNo: 'AB', remark: 'b' })).toEqual({
    serialNo: 'AB',
    remark: 'b',
  })
  expect(enteredSince({ serialNo: 'A' }, { serialNo: 'A' })).toEqual({})
})

test.each<[string, Partial<AcidBucketTask>, boolean]>([
  ['still free', {}, false],
  ['the user, whose answer got lost', { operatorId: '1', confirmId: 2 }, false],
  ['others', { operatorId: 3, confirmId: 2 }, true],
])('a free task belongs to %s', (_, persons, isTaken) => {
  // The user asked for persons 1 and 2. Finding '1' and 2 on the task means his own edit arrived;
  // finding 3 means someone else was first.
  const asked = { ...EMPTY, operatorId: 1, confirmId: 2 }
  expect(isTakenByOthers({ ...TASK, ...persons }, asked)).toBe(isTaken)
})
