/*
 * Runs the task screen against a mocked network and follows one edit through a failed load, a
 * conflict, a failed save and a successful one. The store helper lists the actions still waiting
 * and lets the test settle them as answered or failed. The steps build on each other: the edit
 * made at the start is the one that is finally saved.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { defaultFetch } from '@/app/core/net/networkClient'
import { privilege } from '@/app/core/session/privilege'
import { startReachability } from '@/app/core/session/reachability'
import { emitAppEvent } from '@/app/core/common/appEvents'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import {
  serviceTicketLoadCacheById,
  serviceTicketUpdateContentById,
} from '@/app/tickets/data/actions/serviceTicketActions'
import { ServiceTaskView } from './ServiceTaskView'

jest.mock('@/app/core/net/networkClient', () => ({ defaultFetch: jest.fn() }))

const KEY = 'BusSystemInfo'
/**
 * Builds the ticket with both answers open, so that the user's edit and the change made elsewhere
 * can touch different questions of the same task.
 */
const ticketWith = (MaintenanceTeam: number | null, Frequency: number | null = null) => ({
  Id: 7,
  Status: 2,
  CreateUser: 5,
  Content: { [KEY]: { ItemInfo: { MaintenanceInfo: { Frequency, MaintenanceTeam } } } },
})
/**
 * The asynchronous act lets promises started by the press settle before the next expectation.
 */
const press = (testID: string) => act(async () => fireEvent.press(screen.getByTestId(testID)))

test('what others have done to a task meanwhile is not overwritten without a question', async () => {
  startReachability()
  emitAppEvent('agreePrivacy')
  privilege.setPrivilegeCodes({ customer_display: ['10049'] })
  const { store, scene, waiting, answer, fail } = renderWithStore(
    props => <ServiceTaskView {...props} ticketId={7} taskKey={KEY} />,
    { user: { Id: 5 } },
  )
  act(() => void store.dispatch(serviceTicketLoadCacheById(ticketWith(null))))
  fireEvent.press(await screen.findByTestId('task.Frequency.1'))

  // The newest ticket does not load, so nothing is sent.
  jest.mocked(defaultFetch).mockRejectedValueOnce({ Error: '500' })
  await press('task.done')
  expect(waiting()).toEqual([])
  expect(scene.navigation.pop).not.toHaveBeenCalled()

  // Here the team is 3, while the edit began from null. This answer stays for later loads too,
  // unlike the single rejection above.
  jest.mocked(defaultFetch).mockResolvedValue(ticketWith(3))
  await press('task.done')
  await screen.findByText('Overwrite')
  expect(waiting()).toEqual([])
  await press('dialogs.button.1')

  // The whole task is sent as the user saw it: Frequency 1 and the team still null, not 3.
  const saved = serviceTicketUpdateContentById(7, { content: ticketWith(null, 1).Content })
  await act(async () => fail(saved, { Error: '050001256011' }))
  expect(scene.navigation.pop).not.toHaveBeenCalled()
  expect(screen.getByTestId('task.Frequency.1')).toBeChecked()

  // The failed save kept the draft, so the same edit is sent again, after the same question.
  await press('task.done')
  await press('dialogs.button.1')
  await act(async () => answer(saved, ticketWith(null, 1)))
  expect(scene.navigation.pop).toHaveBeenCalledTimes(1)
})
