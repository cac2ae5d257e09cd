/*
 * Mounts a pushed screen through PageWarpper and drives its HUD with fake timers. The screen draws
 * nothing and only records its scene and inputs; the tests call the functions of that scene and
 * read the label of the HUD.
 */
import { act, render, screen } from '@testing-library/react-native'
import { useScene, type Scene, type SceneProps } from '@/app/ui/scene/scene'
import { testNavigation } from '@/app/ui/scene/testScene'
import { PageWarpper } from './PageWarpper'

const navigation = testNavigation()

const seen = jest.fn<void, [Scene, SceneProps]>()

function TicketDetail(props: SceneProps) {
  seen(useScene(), props)
  return null
}

const pass = (milliseconds: number) => act(() => void jest.advanceTimersByTime(milliseconds))
const hudSays = () => screen.queryByTestId('hud')?.props.accessibilityLabel

beforeEach(() => {
  jest.useFakeTimers()
  const params = { id: 'ticket_detail', component: TicketDetail, passProps: { ticketId: 15 } }
  render(<PageWarpper navigation={navigation} route={{ key: 'PageWarpper-1', params }} />)
})
afterEach(() => jest.useRealTimers())

/**
 * Looks up the latest render on each call, so records of an earlier test do not matter.
 */
const scene = () => seen.mock.lastCall![0]

test('a pushed screen gets the navigation, its route and its own inputs', () => {
  const route = { id: 'ticket_detail' }
  const own = { ...navigation, pop: expect.any(Function), replace: expect.any(Function) }
  expect(seen.mock.lastCall![1]).toEqual({ navigation: own, route, ticketId: 15 })
  expect(scene().navigation).toBe(seen.mock.lastCall![1].navigation)
})

test('a success hides itself, and a busy sign stays until it is hidden', () => {
  act(() => scene().showSpinner('success'))
  // A success starts to hide after 3 × 700 = 2100 ms and fades for 700 more: its text is still
  // there now, and gone after another 800.
  pass(2100)
  expect(hudSays()).toBe('反馈提交成功!')
  pass(800)
  expect(hudSays()).toBeUndefined()

  act(() => scene().showSpinner())
  pass(10_000)
  expect(hudSays()).toBeTruthy()
  act(() => scene().hideHud())
  pass(800)
  expect(hudSays()).toBeUndefined()
})

test('the end of a success does not hide the posting that began meanwhile', () => {
  act(() => scene().showSpinner('success'))
  pass(1000)
  act(() => scene().showSpinner('posting'))
  // The timer of the success would have run out at 2100 ms, well within this time.
  pass(5000)
  expect(hudSays()).toBe('提交中...')

  act(() => scene().hideHud())
  // Only 300 of the 700 ms of the fade are over, so the next show cuts it short and its end must
  // not remove the new content.
  pass(300)
  act(() => scene().showSpinner('detecting'))
  pass(5000)
  expect(hudSays()).toBe('识别中...')
})
