import { act, fireEvent, screen } from '@testing-library/react-native'
import { getCommandBillById } from '@/app/bills/data/commandRequests'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { CommandBillPage } from './CommandBillPage'

const BILL = {
  id: 5,
  commander: '沈国华',
  commandTime: '2026-03-05 08:30',
  commandReceiver: '陈杰',
  powerOffTime: '2026-03-05 08:33',
  circuitSerialNumber: 'AH4',
  circuitName: '1#变压器回路',
  powerOffReason: '检修',
}
const USER = { Id: 1, PrivilegeCodes: { customer_display: ['7102'] } }

const settle = (work: () => unknown) => act(async () => void work())
const press = (text: string) => settle(() => fireEvent.press(screen.getByText(text)))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('two quick taps open the bill, and saving it unchanged sends nothing', async () => {
  const { answer, waiting } = renderWithStore(props => <CommandBillPage {...props} billId={5} />, {
    user: USER,
  })
  await settle(() => answer(getCommandBillById(5), BILL))
  await press('编辑')
  const before = waiting()
  await press('保存')
  expect(screen.getByText('保存')).toBeVisible()

  await settle(() => jest.advanceTimersByTime(500))
  await press('保存')
  expect(screen.getByText('编辑')).toBeVisible()
  expect(waiting()).toEqual(before)
})
