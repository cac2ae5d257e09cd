import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { onAppEvent } from '@/app/core/common/appEvents'
import { secureStore } from '@/app/core/session/secureStore'
import { configureStore } from '@/app/shell/store/configureStore'
import { answerAlert, modalAlert, openAlerts } from '@/app/ui/dialogs/modalAlert'
import { testNavigation } from '@/app/ui/scene/testScene'
import { session as abnormalTickets } from '@/modules/abnormal-ticket/service/session'
import { session as inventoryTickets } from '@/modules/inventory-ticket/service/session'
import { watchNotifications } from '@/platform/notifications'
import { MainView } from './MainView'

jest.mock('@/platform/notifications', () => ({ watchNotifications: jest.fn(() => () => {}) }))
// The pages are other features' business.
jest.mock('./pages', () => ({ pageOf: () => null }))
jest.mock('./tidyPictures', () => ({ tidyPictures: () => {} }))
jest.mock('@/platform/screenshots', () => ({ watchScreenshots: () => () => {} }))

const USER = {
  Id: 7,
  CustomerId: 3,
  tenantId: 9,
  PrivilegeCodes: { customer_display: ['10050', '3135'] },
}
const navigation = testNavigation()

function show() {
  const store = configureStore()
  store.dispatch({ type: 'OFFLINE_USER', response: USER })
  render(
    <Provider store={store}>
      <MainView navigation={navigation} route={{ id: '' }} />
    </Provider>,
  )
  return store
}

const customersOfModules = () =>
  [abnormalTickets, inventoryTickets].map(({ current }) => {
    const { customerId, tenantId } = current()
    return [customerId, tenantId]
  })

test('shows the tabs of the rights, and announces a change to another tab', async () => {
  const reset = jest.fn()
  const stop = onAppEvent('resetAlarmOperator', reset)
  show()
  const alarms = await screen.findByTestId('main.tab.alarm')
  expect(screen.getAllByRole('tab')).toHaveLength(3)
  fireEvent.press(alarms)
  fireEvent.press(alarms)
  expect(alarms).toBeSelected()
  expect(reset).toHaveBeenCalledTimes(1)
  stop()
})

test('the last opened notice waits until the question of the page before it is answered', async () => {
  show()
  const alarms = await screen.findByTestId('main.tab.alarm')
  modalAlert.alert('', 'Close the ticket?', [{ text: 'No' }, { text: 'Yes' }])
  const [{ onOpened }] = jest.mocked(watchNotifications).mock.lastCall!
  for (const PushInfoType of ['ticket', 'job_bill'])
    act(() => onOpened({ text: '', data: { PushInfoType } }))
  expect(alarms).not.toBeSelected()
  act(() => answerAlert(openAlerts.get()[0]!.id, 0))
  await waitFor(() => expect(alarms).toBeSelected())
})

test('the ticket modules follow the customer, also when it changes while they are configured', async () => {
  let giveToken = (_: string) => {}
  const token = new Promise<string>(resolve => (giveToken = resolve))
  jest.spyOn(secureStore, 'getToken').mockReturnValueOnce(token)
  const store = show()
  act(() => void store.dispatch({ type: 'USER_UPDATE_CUSTOMER_ID', data: 4, tenantId: 9 }))
  giveToken('session')
  await screen.findByTestId('main.frame')
  expect(customersOfModules()).toEqual([
    [4, 9],
    [4, 9],
  ])
  await act(async () => store.dispatch({ type: 'USER_UPDATE_CUSTOMER_ID', data: 4, tenantId: 10 }))
  expect(customersOfModules()).toEqual([
    [4, 10],
    [4, 10],
  ])
})
