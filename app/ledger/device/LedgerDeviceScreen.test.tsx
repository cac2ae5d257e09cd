/*
 * Tests the device screen as a whole, with its tabs, against a service that is answered by hand. A
 * test opens the screen, answers or fails the requests it expects, and looks at what is drawn.
 * Since no answer comes by itself, a test can also show what stands on the screen before one
 * arrives.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { connect } from '@/app/core/testing/connect'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { requestsByHand } from '@/app/core/testing/requestsByHand'
import { privilege } from '@/app/core/session/privilege'
import { LedgerDeviceScreen } from './LedgerDeviceScreen'

// The real client is replaced, so no request leaves the test.
jest.mock('@/app/core/net/networkClient', () => ({ defaultFetch: jest.fn() }))

/**
 * The number comes from the index in map: Ib is the second, so its parameter is 1 and its tag 71.
 */
const pointOf = (name: string, number: number) => ({
  name,
  unit: 'A',
  tagId: 70 + number,
  deviceId: 7,
  deviceParameterId: number,
  gatewayId: 1,
})
const tab = (name: string) => fireEvent.press(screen.getByRole('tab', { name }))

beforeAll(connect)

let service: ReturnType<typeof requestsByHand>
// Requests and rights are set anew for each test, before the screen is drawn.
beforeEach(() => {
  service = requestsByHand()
  privilege.setPrivilegeCodes({ customer_display: ['10050'] })
})
const openDevice = (inputs: object = {}) =>
  renderWithStore(props => <LedgerDeviceScreen {...props} id={7} {...inputs} />)

test('each point shows its value, none, or that it failed, and opens its history', async () => {
  const { scene } = openDevice()
  const points = ['Ia', 'Ib', 'Ic'].map(pointOf)
  await service.answer('findGroups', [{ groupName: 'Currents', deviceParameterList: points }])
  // The first request belongs to Ia, whose parameter is 0. That zero has to be sent like any other
  // number.
  expect(service.bodies('getRealtimeData')[0]).toEqual({ device: 7, parameter: 0, gateway: 1 })
  // The answers go to the points in order: Ia gets 0, Ib null, and Ic fails. A zero is a value and
  // shows as 0A, not as the dash for none.
  await service.answerOne('getRealtimeData', { val: 0 })
  await service.answerOne('getRealtimeData', { val: null })
  await service.fail('getRealtimeData')
  for (const text of ['0A', '-', 'Could not load']) expect(screen.getByText(text)).toBeVisible()

  fireEvent.press(screen.getByText('Ib'))
  expect(scene.navigation.push.mock.calls[0][1].passProps).toEqual({
    tagId: 71,
    unit: 'A',
    name: 'Ib',
  })
})

test('the ledger names a device that was opened without a name, the next time at once', async () => {
  openDevice()
  tab('Device Info')
  await service.answer('hierarchyDetail', { name: 'Breaker 7', objectId: 77 })
  // The parameters are asked for with the objectId from the ledger, 77, and not with the 7 that
  // the screen was opened with.
  expect(service.bodies('getDeviceParameters')).toEqual([{ id: 77 }])
  await service.answer('getDeviceParameters', {})
  await service.answer('getAssetStatus', [{ deviceStatus: 0 }])
  expect(screen.getAllByText('Breaker 7').length).toBeGreaterThan(0)
  screen.getByText('In Use', { includeHiddenElements: true })

  // The second opening gets no answers, so the name can only come from what was kept of the first.
  screen.unmount()
  openDevice()
  tab('Device Info')
  expect(screen.getAllByText('Breaker 7').length).toBeGreaterThan(0)
  // An old state would look like the present one.
  expect(screen.queryByText('In Use', { includeHiddenElements: true })).toBeNull()
})

test('tickets load with their page, and again on each return to it', async () => {
  openDevice({ location: 'Mill/Room' })
  expect(screen.getAllByRole('tab')).toHaveLength(4)
  // Opening the screen alone asks for no tickets; the first request comes with the tab.
  expect(service.bodies('pageList')).toEqual([])

  tab('Maintenance Record')
  // A null list has to pass as an empty one.
  await service.answer('pageList', { list: null })
  tab('Device Info')
  tab('Maintenance Record')
  await waitFor(() => expect(service.bodies('pageList')).toHaveLength(1))
  // The ticket itself names no place. The text looked for below is the location that the screen
  // was opened with.
  await service.answer('pageList', { list: [{ id: '1', title: 'Tighten the bolts' }] })
  // Nothing scrolls here, so the pager still takes the first page for the one in sight.
  screen.getByText('Mill/Room', { includeHiddenElements: true })
})

test('of its files, one whose name leads elsewhere does not open', async () => {
  // The indexes serve as ids, 0 and 1. Both files are listed, but only the first can be pressed.
  const documents = ['plan.pdf', '../plan.pdf'].map((fileName, id) => ({ id, fileName }))
  openDevice({ documents })
  await service.answer('hierarchyDetail', { name: 'Breaker 7' })
  await service.answer('getAssetStatus', [])
  tab('Device Info')
  const rowOf = (name: string) => screen.getByRole('button', { name, includeHiddenElements: true })
  expect(rowOf('plan.pdf')).toBeEnabled()
  expect(rowOf('../plan.pdf')).toBeDisabled()
})
