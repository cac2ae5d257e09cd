/*
 * Plays three searches in a row, with the requests answered by hand: the one at the opening, one
 * after filterReadyToSearch, and one after the filter is cleared. Along the way it checks which
 * rows stay, when a retry is offered, and how often a search is counted.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { TrackingService } from '@/app/core/common/TrackingService'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import {
  filterReadyToSearch,
  loadTicketFilterResult,
} from '@/app/tickets/data/actions/filterActions'
import { selectTickets } from '@/app/tickets/data/slices/ticketSlice'
import { FilterResults } from './FilterResults'

const ticket = (Id: number) => ({ Id, Status: 1, Title: `Pump ${Id}` })
/**
 * Has to describe the same request as the component makes, so the 20 follows ROWS there.
 */
const pageOf = (CurrentPage: number, params = {}) =>
  loadTicketFilterResult({ ...params, CurrentPage, ItemsPerPage: 20 })

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('a later page that fails leaves the rows, and comes when it is asked for again', async () => {
  const openTicket = jest.fn()
  const report = jest.spyOn(TrackingService, 'onTrackEvent')
  const { store, answer, fail, waiting } = renderWithStore(props => (
    <FilterResults {...props} openTicket={openTicket} />
  ))
  const reachEnd = () => act(() => screen.getByTestId('results.list').props.onEndReached())
  const hasRow = (id: number) => screen.queryByText(`Pump ${id}`) !== null

  await act(async () => answer(pageOf(1), { Items: [ticket(1)], PageCount: 2 }))
  void reachEnd()
  await act(async () => fail(pageOf(2)))
  expect(hasRow(1)).toBe(true)
  // While page 2 is marked as failed, reaching the end asks for nothing; the tap on the retry
  // does.
  void reachEnd()
  expect(waiting()).toEqual([])
  fireEvent.press(screen.getByTestId('load.retry'))
  await act(async () => answer(pageOf(2), { Items: [ticket(2)], PageCount: 2 }))
  expect([1, 2].map(hasRow)).toEqual([true, true])

  // Of another search, they would be wrong.
  act(() => void store.dispatch(filterReadyToSearch()))
  const { reqParams } = selectTickets(store.getState()).ticketFilter
  await act(async () => fail(pageOf(1, reqParams!)))
  expect(hasRow(1)).toBe(false)
  // A failed search must not look like an empty result, which would tell the user that no ticket
  // matches.
  expect(screen.queryByText('没有符合筛选条件的工单')).toBeNull()
  fireEvent.press(screen.getByTestId('load.retry'))
  await act(async () => answer(pageOf(1, reqParams!), { Items: [ticket(3)], PageCount: 1 }))

  fireEvent.press(screen.getByText('清空筛选条件'))
  // Clearing drops the parameters of the search, so this request is for page 1 without any.
  await act(async () => answer(pageOf(1), { Items: [ticket(4)], PageCount: 1 }))
  expect([3, 4].map(hasRow)).toEqual([false, true])
  fireEvent.press(screen.getByText('Pump 4'))
  // The second argument is the function by which an opened ticket has the list load again.
  expect(openTicket).toHaveBeenCalledWith(expect.objectContaining({ Id: 4 }), expect.any(Function))
  // At the opening, for the search, and without a filter: pages and retries are none.
  expect(report.mock.calls).toEqual(Array(3).fill(['App_DoTicketFilter']))
})
