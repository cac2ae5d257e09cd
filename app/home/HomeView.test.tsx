import { act, fireEvent, screen } from '@testing-library/react-native'
import { goOnline } from '@/app/media/cache/testOnline'
import { privilege } from '@/app/core/session/privilege'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { requestsByHand } from '@/app/core/testing/requestsByHand'
import { loadAssetCount } from './assets/assetRequests'
import { HomeView } from './HomeView'
import { thisYear } from './YearPicker'

jest.mock('@/app/core/net/networkClient', () => ({ defaultFetch: jest.fn() }))

const ROOT = { id: 10, name: 'Mill', privilege: true }
const CUSTOMER = { Id: 1, Name: 'Mill', RootId: 10, rootPrivilege: true, firstNode: ROOT }
const DASHBOARDS = '/getDashboardDesignList'

let service: ReturnType<typeof requestsByHand>
const press = (text: string) => fireEvent.press(screen.getByText(text))

beforeEach(() => {
  privilege.setPrivilegeCodes({ customer_display: ['10070', '10012'] })
  service = requestsByHand()
  goOnline()
})

function openHome() {
  const home = renderWithStore(props => <HomeView {...props} />)
  act(() => void home.store.dispatch({ type: 'SET_CUSTOMER', data: CUSTOMER }))
  return home
}

test('a customer has an overview beside its dashboards, a place has dashboards alone', async () => {
  const { scene } = openHome()
  const wall = { id: 8, name: 'Wall', config: '{"type":2}' }
  await service.answer(DASHBOARDS, { items: [{ id: 7, name: 'Energy', config: '{' }, wall] })
  expect(screen.getByRole('tab', { name: 'Overview' })).toBeSelected()
  expect(screen.getByRole('tab', { name: 'Energy' })).toBeVisible()
  expect(screen.queryByText('Wall')).toBeNull()

  fireEvent.press(screen.getByTestId('home.place'))
  const { passProps } = scene.navigation.push.mock.calls[0][1]
  void act(() => passProps.onChoose({ id: 11, parentId: 10, name: 'Hall' }))
  expect(service.bodies(DASHBOARDS)).toEqual([{ ownerType: 1, ownerId: 11 }])
  await service.fail(DASHBOARDS)
  expect(screen.queryByText('Overview')).toBeNull()

  press('Retry')
  await service.answer(DASHBOARDS, { items: [{ id: 9, name: 'Daily' }] })
  expect(screen.getByTestId('home.place')).toHaveTextContent(/^Hall/)
  expect(service.bodies('/getRecentDays')).toEqual([{ dashboardId: 9 }])
})

test('when the figures of a year do not load, none of another year stand in their place', async () => {
  openHome()
  await service.answer('/list/index', [{ id: 5, name: 'Water' }])
  await service.answer('/show/total', { realValue: 120, targetValue: 100 })
  await service.answer('/compliancerate', 0.8523)
  expect(screen.getByText('120')).toBeVisible()
  expect(screen.getByText('85.23%')).toBeVisible()

  fireEvent.press(screen.getAllByLabelText('Previous year')[0]!)
  expect(service.bodies('/show/total')).toMatchObject([{ indicatorId: 5, year: thisYear() - 1 }])
  await service.fail('/show/total')
  expect(screen.queryByText('120')).toBeNull()
  expect(screen.getByText('Could not load')).toBeVisible()
})

test('the assets of one customer do not show under the next', async () => {
  const { store, answer } = openHome()
  const assetsOf = (name: string) => ({
    assetCount: 7,
    assetDetail: [{ assetName: name, assetCount: 7 }],
  })
  act(() => void store.dispatch({ type: 'SET_CUSTOMER', data: { ...CUSTOMER, Id: 2 } }))
  await act(async () => answer(loadAssetCount(2), assetsOf('Meter')))
  await act(async () => answer(loadAssetCount(1), assetsOf('Breaker')))
  expect(screen.getByText('Meter')).toBeVisible()

  act(() => void store.dispatch({ type: 'SET_CUSTOMER', data: { ...CUSTOMER, Id: 3 } }))
  expect(screen.queryByText('Meter')).toBeNull()
})
