import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { emitAppEvent } from '@/app/core/common/appEvents'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { TicketList } from '@/modules/abnormal-ticket/list/TicketList'
import type { AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'
import { ticketService } from '@/modules/abnormal-ticket/service/ticketService'

const mockNetwork = { isOnline: true }
jest.mock('@/app/core/session/reachability', () => ({
  isConnected: () => mockNetwork.isOnline,
  useIsConnected: () => mockNetwork.isOnline,
  onNetworkReport: () => () => {},
}))
jest.mock('@/modules/abnormal-ticket/service/ticketService')
const service = jest.mocked(ticketService)

const ticket = (id: string, ticketState: number): AbnormalTicket => ({
  id,
  title: `Ticket ${id}`,
  ticketState,
  objectId: '5',
})
const ok = <T,>(data: T) => Promise.resolve({ code: '0', data })

beforeEach(() => {
  service.ticketsOf.mockReset()
  service.count.mockReturnValue(ok([]))
  service.hierarchy.mockReturnValue(ok([{ id: 5, name: 'Hall 5' }]))
})

test('a day shows by state, folds, and a reload keeps it', async () => {
  service.ticketsOf.mockReturnValueOnce(ok([ticket('1', 20), ticket('2', 10), ticket('3', 20)]))
  renderWithStore(screen => <TicketList {...screen} />)
  expect(await screen.findByText('In Progress  (2)')).toBeVisible()
  expect(screen.getAllByText('Hall 5')).toHaveLength(3)
  fireEvent.press(screen.getByTestId('tickets.section.20'))
  expect(screen.queryByText('Ticket 1')).toBeNull()
  expect(screen.getByText('Ticket 2')).toBeVisible()

  service.ticketsOf.mockResolvedValueOnce({ code: -1, msg: 'No network' })
  const { refreshControl } = screen.getByTestId('tickets.list').props
  await act(async () => refreshControl.props.onRefresh())
  expect(screen.getByText('No network')).toBeVisible()
  expect(screen.getByText('Ticket 2')).toBeVisible()

  // Something was sent, and the list hears of it.
  service.ticketsOf.mockReturnValueOnce(ok([ticket('1', 20), ticket('4', 10)]))
  emitAppEvent('dataChanged')
  expect(await screen.findByText('Ticket 4')).toBeVisible()
  expect(screen.queryByText('Ticket 1')).toBeNull()
})

test('who may no longer see the tickets does not see the old ones while they are asked for again', async () => {
  service.ticketsOf.mockReturnValueOnce(ok([ticket('1', 20)]))
  renderWithStore(screen => <TicketList {...screen} />)
  expect(await screen.findByText('Ticket 1')).toBeVisible()
  service.ticketsOf.mockResolvedValueOnce({ code: '401', msg: '' })
  emitAppEvent('dataChanged')
  expect(await screen.findByText(/no authorization/)).toBeVisible()

  let answer = (_: { code: string; data: AbnormalTicket[] }) => {}
  service.ticketsOf.mockReturnValueOnce(new Promise(resolve => (answer = resolve)))
  emitAppEvent('dataChanged')
  await waitFor(() => expect(service.ticketsOf).toHaveBeenCalledTimes(3))
  expect(screen.getByText(/no authorization/)).toBeVisible()
  expect(screen.queryByText('Ticket 1')).toBeNull()
  await act(async () => answer({ code: '0', data: [ticket('2', 20)] }))
  expect(screen.getByText('Ticket 2')).toBeVisible()
})

test('the answer to a day left behind does not show', async () => {
  let answerFirst = (_: { code: string; data: AbnormalTicket[] }) => {}
  service.ticketsOf.mockReturnValueOnce(new Promise(resolve => (answerFirst = resolve)))
  service.ticketsOf.mockReturnValueOnce(ok([ticket('2', 10)]))
  renderWithStore(screen => <TicketList {...screen} />)
  fireEvent(screen.getByTestId('tickets.day').parent!.parent!, 'layout', {
    nativeEvent: { layout: { width: 350 } },
  })
  const others = await screen.findAllByTestId(/^tickets\.day\.\d/)
  fireEvent.press(others.find(day => !day.props.accessibilityState?.selected)!)
  expect(await screen.findByText('Ticket 2')).toBeVisible()
  await act(async () => answerFirst({ code: '0', data: [ticket('1', 10)] }))
  expect(screen.queryByText('Ticket 1')).toBeNull()
})
