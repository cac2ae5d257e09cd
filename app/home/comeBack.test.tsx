/*
 * Checks what the home page asks for and shows when the user returns to its tab after hours or at
 * a later date. The clock is fake, and requests wait until a test answers them by hand, so the
 * order of the answers in a test is part of what it checks. InTab stands for the tab: comeBackAt
 * hides the page, moves the clock and shows the page again.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { useEffect, useState } from 'react'
import { PageIsShown } from '@/app/core/common/shownPage'
import { privilege } from '@/app/core/session/privilege'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { requestsByHand } from '@/app/core/testing/requestsByHand'
import { goOnline } from '@/app/media/cache/testOnline'
import type { SceneProps } from '@/app/ui/scene/scene'
import { HomeView } from './HomeView'

jest.mock('@/app/core/net/networkClient', () => ({ defaultFetch: jest.fn() }))

const ROOT = { id: 10, name: 'Mill', privilege: true }
const CUSTOMER = { Id: 1, Name: 'Mill', RootId: 10, rootPrivilege: true, firstNode: ROOT }
/**
 * A time without a zone is read as local time, so the days begin at midnight wherever the tests
 * run.
 */
const at = (time: string) => new Date(time).getTime()

/**
 * Set by the effect in InTab, so it can be called once the page has been rendered.
 */
let show: (isShown: boolean) => void
function InTab(props: SceneProps) {
  const [isShown, setShown] = useState(true)
  useEffect(() => void (show = setShown), [])
  return (
    <PageIsShown value={isShown}>
      <HomeView {...props} />
    </PageIsShown>
  )
}

/** The user looks at another tab until then. */
async function comeBackAt(time: string) {
  // The page is hidden before the clock moves, so the new time meets it on its return.
  act(() => show(false))
  jest.setSystemTime(at(time))
  act(() => show(true))
  // Runs the timers due within 100 ms; the async act also lets promises settle before the test
  // goes on.
  await act(async () => void jest.advanceTimersByTime(100))
}

let service: ReturnType<typeof requestsByHand>
beforeEach(() => {
  jest.useFakeTimers({ now: at('2026-12-31T18:00') })
  privilege.setPrivilegeCodes({ customer_display: ['10070', '10012'] })
  service = requestsByHand()
  goOnline()
  const { store } = renderWithStore(props => <InTab {...props} />)
  // The customer arrives after the first render, so the page starts without one.
  act(() => void store.dispatch({ type: 'SET_CUSTOMER', data: CUSTOMER }))
})
afterEach(() => jest.useRealTimers())

test('a dashboard that was left open overnight asks once, for days that end with the new one', async () => {
  await service.answer('/getDashboardDesignList', { items: [{ id: 7, name: 'Energy' }] })
  fireEvent.press(screen.getByText('Energy'))
  const config = '{"id":70,"refData":{"type":"card"}}'
  await service.answer('/getDashboardViewLayout', { layoutModules: [null, { id: 1, config }] })
  await service.answer('/getRecentDays', 7)
  await service.answer('/customAnalysis', null)

  await comeBackAt('2027-01-01T08:00')
  // Seven days with 1 January as the last: the end is the midnight after it, and both ends are in
  // seconds, hence the division.
  const period = {
    startTime: at('2026-12-26T00:00') / 1000,
    endTime: at('2027-01-02T00:00') / 1000,
  }
  expect(service.bodies('/customAnalysis')).toEqual([{ cardId: 70, customerId: 1, ...period }])
})

test('the indicators stay while they load again, and turn to the new year unless another is chosen', async () => {
  // A new array for each answer, so equal contents don't arrive as the same object.
  const list = () => [{ id: 5, name: 'Water' }]
  const answerYear = async (realValue: number) => {
    await service.answer('/show/total', { realValue })
    await service.answer('/compliancerate', 1)
  }
  const years = () => service.bodies('/show/total').map(body => (body as { year: number }).year)
  await service.answer('/list/index', list())
  await answerYear(120)

  await comeBackAt('2026-12-31T20:00')
  await service.answer('/list/index', list())
  // The new total hasn't been answered yet, so this 120 is the one from before.
  expect(screen.getByText('120')).toBeVisible()
  expect(years()).toEqual([2026])
  await answerYear(120)

  await comeBackAt('2027-01-01T08:00')
  expect(years()).toEqual([2027])
  await answerYear(3)
  // One step back from 2027 chooses 2026, which must then outlast the turn to 2028.
  fireEvent.press(screen.getAllByLabelText('Previous year')[0]!)
  await answerYear(120)
  await comeBackAt('2028-01-01T08:00')
  expect(years()).toEqual([2026])
})
