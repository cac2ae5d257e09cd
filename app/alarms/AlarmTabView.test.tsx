/*
 * Renders the alarm tab with a store and plays the service by hand: `answer` and `fail` settle the
 * very requests that the view is expected to have made. Because a request is matched by its query,
 * `QUERY` has to equal what the list asks for itself, customer 3 included. The first test follows
 * loading, tickets and failures, the second paging and the reload after a change of data.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { emitAppEvent } from '@/app/core/common/appEvents'
import { privilege } from '@/app/core/session/privilege'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { goOnline } from '@/app/media/cache/testOnline'
import { alarmListSlice } from './alarmListSlice'
import { AlarmType } from './alarmRecords'
import { loadAlarmList, loadAllTickets } from './alarmRequests'
import { AlarmTabView } from './AlarmTabView'
import { firstQuery } from './list/useAlarms'

jest.useFakeTimers()
// With `defaultFetch` mocked, what comes back is decided by the tests.
jest.mock('@/app/core/net/networkClient', () => ({ defaultFetch: jest.fn() }))

const ALARM = {
  id: 7,
  businessKey: 'AL7',
  level: 3,
  typeName: 'Too hot',
  name: 'Phase B',
  hierarchies: [null, { name: 'Panel 1' }],
}
const QUERY = firstQuery(AlarmType.yw, 3)

/**
 * `CustomerId` 3 must agree with `QUERY`, and the slice must stand under `alarmList`, where
 * `selectAlarmList` looks.
 */
function openTab() {
  privilege.setPrivilegeCodes({ customer_display: ['10049'] })
  return renderWithStore(props => <AlarmTabView {...props} />, {
    user: { Id: 1, CustomerId: 3 },
    slices: { alarmList: alarmListSlice },
  })
}

test('the list waits for a network, finds the tickets, and outlives a failed reload', async () => {
  const { ask, answer, fail, waiting, scene } = openTab()
  expect(screen.getByText('Network connection failed. Click to retry.')).toBeVisible()
  expect(waiting()).toEqual([])

  act(goOnline)
  await act(async () => answer(loadAlarmList(QUERY), { pageIndex: 1, list: [null, ALARM] }))
  // Failed tickets mark the list as failed too, so Retry appears though the rows have come; it
  // loads the list first and then the tickets.
  await act(async () => fail(loadAllTickets(['AL7'], AlarmType.yw)))
  fireEvent.press(screen.getByRole('button', { name: 'Retry' }))
  await act(async () => answer(loadAlarmList(QUERY), { pageIndex: 1, list: [ALARM] }))
  const ticket = { id: 't1', ownerId: 'AL7' }
  await act(async () => answer(loadAllTickets(['AL7'], AlarmType.yw), { list: [ticket] }))
  fireEvent.press(screen.getByRole('button', { name: 'View Ticket' }))
  expect(scene.navigation.push.mock.calls[0][1].passProps).toEqual({ ticketId: 't1' })

  // The same question keeps the rows it had, so the failure adds a Retry and takes nothing away.
  ask(loadAlarmList(QUERY))
  await act(async () => fail(loadAlarmList(QUERY)))
  expect(screen.getByTestId('alarms.row.7')).toBeVisible()
  expect(screen.getByRole('button', { name: 'Retry' })).toBeVisible()
})

test('the next page follows at the end of the list, also when it has failed, and a reload keeps both', async () => {
  const { answer, fail } = openTab()
  act(goOnline)
  // Ids start at 100 and 200, so no row of one page replaces one of the other: 20 + 3 = 23.
  const page = (pageIndex: number, count: number) => ({
    pageIndex,
    list: Array.from({ length: count }, (_, row) => ({ ...ALARM, id: pageIndex * 100 + row })),
  })
  const rows = () => screen.getAllByTestId('alarms.list')[0]!.props.data[0]?.data.length
  await act(async () => answer(loadAlarmList(QUERY), page(1, 20)))
  await act(async () => screen.getAllByTestId('alarms.list')[0]!.props.onEndReached())
  await act(async () => fail(loadAlarmList({ ...QUERY, pageIndex: 2 })))
  fireEvent.press(screen.getByRole('button', { name: 'Retry' }))
  await act(async () => answer(loadAlarmList({ ...QUERY, pageIndex: 2 }), page(2, 3)))
  expect(rows()).toBe(23)

  emitAppEvent('dataChanged')
  await act(async () => void jest.advanceTimersByTime(100))
  const { list } = page(1, 22)
  // Two pages of 20 are asked for again as one of 40. As a first page it replaces the 23 rows
  // held, which leaves 22.
  await act(async () => answer(loadAlarmList({ ...QUERY, pageSize: 40 }), { pageIndex: 1, list }))
  expect(rows()).toBe(22)
})
