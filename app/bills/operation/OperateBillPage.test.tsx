import { act, fireEvent, screen } from '@testing-library/react-native'
import { OPEN, type OperationBill } from '@/app/bills/data/billRecords'
import {
  beginOperateBill,
  loadOperateBillById,
  saveOperateBill,
} from '@/app/bills/data/operationRequests'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { openAlerts } from '@/app/ui/dialogs/modalAlert'
import { OperateBillPage } from './OperateBillPage'

const userWith = (...codes: string[]) => ({ Id: 1, PrivilegeCodes: { customer_display: codes } })
const step = (content: string, isDone: boolean) => ({ order: 1, content, isDone })
const billWith = (...done: boolean[]): OperationBill => ({
  id: 5,
  status: OPEN,
  operationBeginTime: '2026-03-05 08:30',
  comment: 'rain',
  operationStepList: ['open', 'earth', 'lock'].map((text, place) => step(text, done[place]!)),
})

beforeEach(() => openAlerts.set([]))

const open = (user = userWith('7106')) =>
  renderWithStore(props => <OperateBillPage {...props} billId={5} />, { user })
const press = (name: string) => act(async () => void fireEvent.press(screen.getByTestId(name)))
const settle = (work: () => void) => act(async () => work())

test('a tick is laid over what others have done meanwhile', async () => {
  const { answer } = open()
  await settle(() => answer(loadOperateBillById(5), billWith(false, false, false)))
  await press('bills.step.0.done')
  // Another comment has come since.
  const theirs = { ...billWith(false, false, false), comment: 'fog' }
  await settle(() => answer(loadOperateBillById(5), theirs))

  const sent = { ...billWith(true, false, false), comment: 'fog' }
  await settle(() => answer(saveOperateBill(sent), sent))
  expect(screen.getAllByText('已完成')).toHaveLength(1)
})

test('what is written while a tick is saved stays', async () => {
  const { answer } = open({ ...userWith('7106'), Id: 2 })
  const before = billWith(false, false, false)
  await settle(() => answer(loadOperateBillById(5), before))
  const write = (comment: string) =>
    settle(() => fireEvent.changeText(screen.getByTestId('bills.comment'), comment))
  await write('fog')
  await press('bills.step.0.done')
  await settle(() => answer(loadOperateBillById(5), before))
  // Taken back, and written anew: what the tick has saved is no colleague's remark.
  await write('rain')
  await write('fog, wet')
  const saved = { ...billWith(true, false, false), comment: 'fog' }
  await settle(() => answer(saveOperateBill(saved), saved))
  expect(screen.getByDisplayValue('fog, wet')).toBeVisible()
  expect(openAlerts.get()).toEqual([])
})

test('a step that was not stored is not called done', async () => {
  const { answer, fail, waiting } = open()
  await settle(() => answer(loadOperateBillById(5), billWith(true, false, false)))
  await press('bills.step.1.done')
  await settle(() => answer(loadOperateBillById(5), billWith(true, false, false)))
  await settle(() => fail(saveOperateBill(billWith(true, true, false))))
  expect(screen.getAllByText('已完成')).toHaveLength(1)

  // Somebody else was faster: nothing is sent, and their tick shows.
  await press('bills.step.1.done')
  await settle(() => answer(loadOperateBillById(5), billWith(true, true, false)))
  expect(waiting()).toEqual([])
  expect(screen.getAllByText('已完成')).toHaveLength(2)
})

test('nothing can be filled in, nor saved as new, before the bill has come', async () => {
  const { fail } = open()
  await settle(() => fail(loadOperateBillById(5)))
  expect(screen.queryByText('保存')).toBeNull()
  expect(screen.queryByTestId('bills.operation')).toBeNull()
  expect(screen.getByTestId('load.retry')).toBeVisible()
})

test('what was changed in a bill that others have begun is given up, and the user hears of it', async () => {
  const { answer, store } = open(userWith('7104', '7106'))
  const saved = { ...billWith(false, false, false), operationBeginTime: undefined }
  await settle(() => answer(loadOperateBillById(5), saved))
  await settle(() => fireEvent.press(screen.getByText('编辑')))
  await settle(() => fireEvent.changeText(screen.getByTestId('bills.step.0'), 'close'))
  expect(openAlerts.get()).toEqual([])

  await settle(() => void store.dispatch(loadOperateBillById(5)))
  await settle(() => answer(loadOperateBillById(5), billWith(false, false, false)))
  expect(openAlerts.get()).toHaveLength(1)
  expect(screen.getByText('open')).toBeVisible()
  expect(screen.queryByText('保存')).toBeNull()
})

const SIGNED = { operator: 'a', guardian: 'b', personInCharge: 'c' }
const NOT_BEGUN = { ...billWith(false, false, false), ...SIGNED, operationBeginTime: undefined }
const without = (bill: OperationBill, place: number): OperationBill => ({
  ...bill,
  operationStepList: bill.operationStepList?.filter((_, index) => index !== place),
})

test.each<[string, OperationBill, OperationBill]>([
  ['开始操作', NOT_BEGUN, without(NOT_BEGUN, 1)],
  ['开始操作', NOT_BEGUN, { ...NOT_BEGUN, circuitName: 'another' }],
  ['结束操作', { ...billWith(true, true, true), ...SIGNED }, billWith(true, true, false)],
])('"%s" counts for the bill that was shown', async (button, shown, now) => {
  const { answer, waiting } = open()
  await settle(() => answer(loadOperateBillById(5), shown))
  await settle(() => fireEvent.press(screen.getByText(button)))
  await settle(() => answer(loadOperateBillById(5), now))
  expect(waiting()).toEqual([])
  expect(openAlerts.get()).toHaveLength(1)
})

test('a refusal without a text is told, and a second tap is none', async () => {
  const { answer, fail } = open()
  await settle(() => answer(loadOperateBillById(5), NOT_BEGUN))
  const begin = screen.getByText('开始操作')
  await settle(() => [1, 2].forEach(() => fireEvent.press(begin)))
  expect(openAlerts.get()).toEqual([])
  await settle(() => answer(loadOperateBillById(5), NOT_BEGUN))
  await settle(() => fail(beginOperateBill(NOT_BEGUN)))
  expect(openAlerts.get()).toHaveLength(1)
})

test('a reload that begins meanwhile does not bring the old bill back', async () => {
  const { answer, store, waiting } = open()
  await settle(() => answer(loadOperateBillById(5), NOT_BEGUN))
  await settle(() => fireEvent.press(screen.getByText('开始操作')))
  await settle(() => void store.dispatch(loadOperateBillById(5)))
  const now = without(NOT_BEGUN, 1)
  await settle(() => answer(loadOperateBillById(5), now))
  await settle(() => answer(loadOperateBillById(5), now))
  await settle(() => answer(loadOperateBillById(5), now))
  expect(waiting()).toEqual([])
  expect(openAlerts.get()).toHaveLength(1)
})

test('what was entered outlives the app, and goes when the steps are others', async () => {
  const writer = userWith('7104', '7106')
  const first = open(writer)
  await settle(() => first.answer(loadOperateBillById(5), NOT_BEGUN))
  await settle(() => fireEvent.press(screen.getByText('编辑')))
  await settle(() => fireEvent.changeText(screen.getByTestId('bills.step.0'), 'close'))
  await settle(() => fireEvent.changeText(screen.getByTestId('bills.comment'), 'fog'))
  screen.unmount()

  const again = open(writer)
  await settle(() => again.answer(loadOperateBillById(5), NOT_BEGUN))
  expect(await screen.findByDisplayValue('close')).toBeVisible()
  await settle(() => void again.store.dispatch(loadOperateBillById(5)))
  await settle(() => again.answer(loadOperateBillById(5), without(NOT_BEGUN, 1)))
  expect(screen.queryByDisplayValue('close')).toBeNull()
  expect(screen.getByDisplayValue('fog')).toBeVisible()
})

test('pasted lines stay apart in a step', async () => {
  const { answer } = open({ ...userWith('7104', '7106'), Id: 2 })
  await settle(() => answer(loadOperateBillById(5), NOT_BEGUN))
  await settle(() => fireEvent.press(screen.getByText('编辑')))
  const text = () => screen.getByTestId('bills.step.0').props.value
  const paste = (lines: string) =>
    settle(() => fireEvent.changeText(screen.getByTestId('bills.step.0'), lines))
  await paste('断开1号柜\n断开QF1\n')
  await paste(`${text()}2号柜验电`)
  expect(text()).toBe('断开1号柜 断开QF1 2号柜验电')
})
