/*
 * Drives the waiting and the running task screens against a store whose requests are answered by
 * hand. The order in each save test matters: press a button, answer the fresh detail load that the
 * save makes first, and only then look for the edit itself or answer it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { loadUsers } from '../gasBottles/airBottleActions'
import {
  bucketForExecuteEdit,
  loadAcidBucketDetail,
  type ForExecuteInput,
} from './acidBucketActions'
import { AcidBucketDoingScreen } from './AcidBucketDoingScreen'
import { selectAcidBucket } from './acidBucketReducer'
import { AcidBucketToDoScreen } from './AcidBucketToDoScreen'

const USER = { Id: 1, RealName: '陈杰' }
const TASK = { id: 8, deviceName: '硫酸单元', positionName: 'A', status: 'FORE_EXECUTE' }

/**
 * Answers both loads that the form needs. The user is in the list of users, so both persons are
 * filled in without a choice. `detail` reads the store anew at each call.
 */
function openTask() {
  const opened = renderWithStore(
    props => <AcidBucketToDoScreen {...props} bucketObj={{ id: 8 }} />,
    { user: USER },
  )
  act(() => opened.answer(loadAcidBucketDetail(8), TASK))
  act(() => opened.answer(loadUsers(), [{ userId: 1, realName: '陈杰' }]))
  const detail = () => selectAcidBucket(opened.store.getState()).AcidBucketDetailReducer
  return { ...opened, detail }
}

const press = (name: string) => fireEvent.press(screen.getByText(name))

beforeEach(() => jest.useFakeTimers({ advanceTimers: true }))
afterEach(() => jest.useRealTimers())

test('a start is sent once, and goes on in the next screen with an empty place', async () => {
  const { answer, waiting, scene, detail } = openTask()
  press('开始更换')
  // The clock moves between the presses, so a single edit below is not owed to both having the
  // same instant.
  jest.setSystemTime(Date.now() + 5000)
  press('保存')
  // The edit goes out only after this answer, because the screen reads the task again before it
  // sends.
  await act(async () => answer(loadAcidBucketDetail(8), TASK))
  expect(waiting()).toEqual(['/zizu/api/bucket/change/edit/foreExecute'])
  const sent: ForExecuteInput = detail().forExecuteInput
  // `flow: false` shows that the start was sent and not the later save, which would carry true.
  expect(sent).toMatchObject({ id: 8, operatorId: 1, confirmId: 1, flow: false })

  // A successful start clears the detail before it replaces the screen.
  await act(async () => answer(bucketForExecuteEdit(sent), true))
  expect(detail().detail).toEqual({})
  expect(scene.navigation.replace).toHaveBeenCalledWith(
    'PageWarpper',
    expect.objectContaining({ component: AcidBucketDoingScreen }),
  )
})

test('a refusal is said, and leaves the form as it was', async () => {
  const { answer, fail, scene, detail } = openTask()
  press('保存')
  await act(async () => answer(loadAcidBucketDetail(8), TASK))
  // The edit is rebuilt from the stored input, which the screen saves just before sending.
  await act(async () => fail(bucketForExecuteEdit(detail().forExecuteInput), { Error: '500' }))
  expect(screen.getByText('Could not save')).toBeVisible()
  expect(detail().forExecuteInput.operator).toBe('陈杰')
  expect(scene.navigation.replace).not.toHaveBeenCalled()
})

test('a task that others have taken meanwhile is shown, and nothing is sent', async () => {
  const { answer, waiting } = openTask()
  press('保存')
  // The task was opened without persons and now comes back with user 2, while the form holds user
  // 1.
  const taken = { ...TASK, operator: '林悦', operatorId: 2, confirm: '林悦', confirmId: 2 }
  await act(async () => answer(loadAcidBucketDetail(8), taken))
  expect(screen.getByText('此任务已由他人领取，请核对后再操作。')).toBeVisible()
  // Once as operator and once as confirmer.
  expect(screen.getAllByText('林悦')).toHaveLength(2)
  expect(waiting()).toEqual([])
})

test('an end takes the batch number that a colleague has corrected', async () => {
  const running = { ...TASK, status: 'EXECUTEING', operatorId: 2, confirmId: 1, serialNo: 'S-1' }
  const { answer, store } = renderWithStore(
    props => <AcidBucketDoingScreen {...props} bucketObj={{ id: 8 }} />,
    { user: USER },
  )
  act(() => answer(loadAcidBucketDetail(8), running))
  fireEvent.changeText(await screen.findByPlaceholderText('请输入'), '已检查')
  press('更换完成')
  // The input began with S-1. The fresh batch number has to win, while the remark typed above has
  // to survive.
  await act(async () => answer(loadAcidBucketDetail(8), { ...running, serialNo: 'S-2' }))
  const { executingInput } = selectAcidBucket(store.getState()).AcidBucketDetailReducer
  expect(executingInput).toMatchObject({ serialNo: 'S-2', remark: '已检查', flow: false })
})

test('a task that arrives after its screen has closed shows in no other', () => {
  const { answer, ask, detail } = openTask()
  // Still unanswered when the screen closes, so the answer below finds the detail already cleared.
  ask(loadAcidBucketDetail(9))
  screen.unmount()
  act(() => answer(loadAcidBucketDetail(9), { ...TASK, id: 9 }))
  expect([detail().detail, detail().loading]).toEqual([{}, false])
})
