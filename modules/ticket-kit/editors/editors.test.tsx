/*
 * Tests two ticket editors through what the user sees and presses, and checks what reaches
 * `onChange`. The time test tries one day that is turned down and one that is accepted; the
 * executor test swaps the person chosen at the start for another.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { ExecutorEditor } from './ExecutorEditor'
import { TimeEditor } from './TimeEditor'

// A list draws its rows in turns, by timers of its own.
jest.useFakeTimers()

const press = (testID: string) => fireEvent.press(screen.getByTestId(testID))

test('a ticket can end on another day, at the same hour, but not before it starts', () => {
  const onChange = jest.fn()
  renderWithStore(props => (
    <TimeEditor
      {...props}
      startTime="2026-03-02 09:00:00"
      endTime="2026-03-04 17:30:00"
      canEditStart={false}
      onChange={onChange}
    />
  ))
  // The picker is given midnight, so the 17:30 expected below can only come from the ticket's
  // earlier end.
  const endOn = (day: string) => {
    press('time.endTime')
    fireEvent.changeText(screen.getByTestId('date.picker'), `${day} 00:00`)
    press('date.confirm')
  }
  // This makes the end 2026-03-01 17:30:00, before the start on 2026-03-02 at 09:00:00, so the
  // alert appears and the period stays as it was.
  endOn('2026-03-01')
  expect(screen.getByText('The start time cannot be later than the end time')).toBeVisible()
  press('dialogs.button.0')
  endOn('2026-03-07')
  press('time.done')
  const period = { startTime: '2026-03-02 09:00:00', endTime: '2026-03-07 17:30:00' }
  expect(onChange).toHaveBeenCalledWith(period)
})

test('somebody has to be chosen, and is handed over as the service knows them', async () => {
  const people = [7, 8].map(userId => ({ userId, userName: `Person ${userId}`, team: 'night' }))
  const onChange = jest.fn()
  const loads = [{ userId: 8, inProcessTicketCount: 2, notStartedTicketCount: 5 }]
  const inputs = {
    loadCandidates: async () => ({ code: '0', data: people }),
    loadWorkloads: async () => ({ code: '0', data: loads }),
    onChange,
  }
  // Person 7 is chosen at first by id alone. Pressing that row takes the choice back and leaves
  // nobody, which disables the button.
  renderWithStore(props => <ExecutorEditor {...props} executors={[{ userId: 7 }]} {...inputs} />)
  expect(await screen.findByText('In Progress:2  To Do:5')).toBeVisible()
  press('executors.row.7')
  expect(screen.getByTestId('executors.done')).toBeDisabled()
  press('executors.row.8')
  press('executors.done')
  // The whole candidate record is expected, with its `team`, not just a user id.
  expect(onChange).toHaveBeenCalledWith([people[1]])
})
