/*
 * Plays the selection screen through from typing to the chosen customer, with a faked network and
 * a faked clock. Each request waits in a shared list until a test answers it or lets it fail, so a
 * test decides the order of the answers. The clock moves only through pass, which also lets
 * waiting promises go on.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { renderForUser, scene, sceneProps } from '@/app/login/renderForUser'
import { onAppEvent } from '@/app/core/common/appEvents'
import { defaultFetch, type ApiRequest } from '@/app/core/net/networkClient'
import { secureStore } from '@/app/core/session/secureStore'
import { executeSql } from '@/app/offline/offlineDatabase'
import { SelectPartnerView } from './SelectPartnerView'

jest.mock('@/app/core/net/networkClient', () => ({ defaultFetch: jest.fn() }))

const EAST = { id: 1, name: 'East' }
/**
 * The tenantId makes this row a customer; EAST has none and so counts as a tenant.
 */
const MILL = { id: 11, name: 'Mill', tenantId: 1 }
const PORT = { id: 12, name: 'Port', tenantId: 1 }
const USER = { Id: 7, tenants: [EAST, { id: 2, name: 'West' }] }

/**
 * In the order of sending: index 0 is the first request of the running test.
 */
let sent: { request: ApiRequest; answer: (rows: unknown) => void; fail: () => void }[]
const bodies = () => sent.map(({ request }) => request.body)

/**
 * The async variant lets promises settle between the timers, and act applies the state changes
 * that follow from them.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))
const type = (text: string) => fireEvent.changeText(screen.getByTestId('scanSearch.input'), text)
const press = (text: string) => fireEvent.press(screen.getByText(text))
const answer = (index: number, rows: unknown) => act(async () => sent.at(index)!.answer(rows))

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  sent = []
  jest.mocked(defaultFetch).mockImplementation(
    request =>
      new Promise((resolve, reject) => {
        sent.push({ request, answer: resolve as never, fail: () => reject(new Error('lost')) })
      }),
  )
})
// The next test file or hook must not inherit a clock that stands still.
afterEach(() => jest.useRealTimers())

test('a search is sent when the typing pauses, and the latest one counts', async () => {
  renderForUser(<SelectPartnerView {...sceneProps} />, USER)
  type('E')
  // 400 ms is less than the pause of 500, so "Ea" replaces "E" before it is sent. The two later
  // texts each get their full 500.
  await pass(400)
  type('Ea')
  await pass(500)
  type('Eas')
  await pass(500)
  expect(bodies()).toEqual([{ filter: 'Ea' }, { filter: 'Eas' }])

  // The newer request is answered first, and the older answer that comes after it must not replace
  // its rows. The rows may come inside data or as a bare list.
  await answer(1, { data: [EAST] })
  await answer(0, [{ id: 3, name: 'Easy' }])
  expect(screen.getByText('East')).toBeVisible()
  expect(screen.queryByText('Easy')).toBeNull()
})

test('a tenant opens with all its customers, and the way back leads to the tenants', async () => {
  renderForUser(<SelectPartnerView {...sceneProps} />, USER)
  press('East')
  // Opening a tenant has a delay of 0, but it still goes through a timer, which has to run.
  await pass(0)
  expect(bodies()).toEqual([{ filter: '', tenantId: 1 }])
  await answer(0, [MILL])
  expect(scene.hideHud).toHaveBeenCalled()
  expect(screen.getByText('Mill')).toBeVisible()

  fireEvent.press(screen.getByTestId('customers.back'))
  expect(screen.getByText('West')).toBeVisible()
  // The tenants are known from the login, so going back sends no second request.
  expect(sent).toHaveLength(1)
})

test('who belongs to a tenant sees only its customers; a failure offers another try', async () => {
  renderForUser(<SelectPartnerView {...sceneProps} />, { ...USER, tenantId: 1 })
  await pass(0)
  await act(async () => sent[0]!.fail())
  expect(screen.getByText('Could not load')).toBeVisible()
  // After a failure nobody knows whether the tenant has customers, so only another try is offered.
  expect(screen.queryByTestId('customers.logout')).toBeNull()

  fireEvent.press(screen.getByTestId('customers.retry'))
  await pass(0)
  await answer(1, [PORT])
  // The tab is disabled and hidden for this user, hence the option to find it. Pressing it must
  // leave the customers in place.
  fireEvent.press(screen.getByTestId('customers.back', { includeHiddenElements: true }))
  expect(screen.getByText('Port')).toBeVisible()
})

test('who belongs to a tenant without customers can log out', async () => {
  renderForUser(<SelectPartnerView {...sceneProps} />, { ...USER, tenantId: 1 })
  await pass(0)
  await answer(0, [])
  expect(screen.getByTestId('customers.logout')).toBeVisible()
})

test('the page closes before the app turns to the chosen customer', async () => {
  await secureStore.setToken('session')
  await secureStore.setUser(JSON.stringify(USER))
  const steps: unknown[] = []
  scene.navigation.pop.mockImplementation(() => steps.push('closed'))
  const stop = onAppEvent('User_Select_Partner', passed => steps.push(passed))
  const choice = { showBack: true, selectedTenant: 1, selectedCustomer: 11 }
  const store = renderForUser(<SelectPartnerView {...sceneProps} {...choice} />, USER)
  await pass(0)
  await answer(0, [MILL, PORT])
  expect(screen.getByTestId('customers.row.11')).toBeSelected()

  press('Port')
  // The event is sent after the interactions, so the clock has to move on first.
  await pass(100)
  expect(steps).toEqual(['closed', { passCustomerId: 12 }])
  expect(store.getState().user.user).toMatchObject({ CustomerId: 12, tenantId: 1 })
  stop()
})

test('who keeps unsent work of another user stays, and can leave the phone to them', async () => {
  // The phone last belonged to user 6 with customer 11, while USER has Id 7. The ticket operation
  // below is therefore work that the choice would delete.
  await executeSql("insert into userinfo (name, userinfo) values ('6', '11')")
  await executeSql("insert into ticket_operation (ticket_id) values ('5')")
  const store = renderForUser(<SelectPartnerView {...sceneProps} />, { ...USER, tenantId: 1 })
  await pass(0)
  await answer(0, [MILL, PORT])
  press('Port')
  await pass(0)
  // The list has rows and nothing is declined yet, so neither place for a logout button applies.
  expect(screen.queryByTestId('customers.logout')).toBeNull()

  press('Cancel')
  await pass(100)
  expect(store.getState().user.user?.CustomerId).toBeUndefined()
  // Once when the customers had arrived, and once when the choice was declined.
  expect(scene.hideHud).toHaveBeenCalledTimes(2)
  expect(screen.getByTestId('customers.logout')).toBeVisible()
  expect(await executeSql('select ticket_id from ticket_operation')).toHaveLength(1)
})
