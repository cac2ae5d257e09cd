/*
 * Tests the web page screen and the privacy dialog with a fake web view that draws nothing. The
 * fake records the props it is given, and the tests call their callbacks to play the page's part:
 * loading, failing or sending a message.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { sceneProps } from '@/app/login/renderForUser'
import { appInfo } from '@/app/core/session/appInfo'
import type { WebPageProps } from '@/platform/webPage'
import { PrivacyWebModal } from './PrivacyWebModal'
import { WebPageView } from './WebPageView'

/**
 * Jest lifts `jest.mock` above the other statements and lets its factory use outer variables only
 * if their names start with "mock".
 */
const mockHandle = { goBack: jest.fn(), run: jest.fn(), post: jest.fn() }
const mockPages: WebPageProps[] = []
jest.mock('@/platform/webPage', () => ({
  WebPage(props: WebPageProps) {
    const { useEffect, useImperativeHandle } = jest.requireActual('react')
    useImperativeHandle(props.ref, () => mockHandle)
    // Props are a new object on each render, so the last entry has the current callbacks. `void`
    // keeps the array's new length from being returned as the effect's cleanup.
    useEffect(() => void mockPages.push(props), [props])
    return null
  },
}))

const URL = 'https://static.example/app/en/privacy.htm'
const pop = sceneProps.navigation.pop
const page = () => mockPages.at(-1)!
const load = (title: string, canGoBack = false, isRefused = false) =>
  act(() => page().onLoaded({ title, canGoBack, isRefused }))
const pressBack = () => fireEvent.press(screen.getByRole('button', { name: 'Back' }))

beforeEach(() => jest.clearAllMocks())

test('going back leads through the pages first, and then off the screen', () => {
  render(<WebPageView {...sceneProps} url={URL} />)
  load('Privacy')
  load('Details', true)
  expect(screen.getByText('Details')).toBeVisible()
  pressBack()
  expect(mockHandle.goBack).toHaveBeenCalledTimes(1)
  expect(pop).not.toHaveBeenCalled()

  // This page reports that it can't go back, so the next press leaves the screen instead.
  load('Privacy')
  pressBack()
  expect(pop).toHaveBeenCalledTimes(1)
  expect(mockHandle.goBack).toHaveBeenCalledTimes(1)
})

test('the switch in the page turns the usage analytics on and off', async () => {
  render(<WebPageView {...sceneProps} url={URL} title="Privacy Notice" showPrivacyAction />)
  // Lets promises started by the first render settle before the page loads.
  await act(async () => {})
  load('Privacy')
  // A title given by the caller wins over the page's own.
  expect(screen.queryByText('Privacy')).toBeNull()
  expect(mockHandle.run).toHaveBeenCalledTimes(1)

  const steps = []
  // An ordinary text leaves the setting at null; the first marked message turns it to 'true' and
  // the second back to 'false'.
  for (const text of ['hello', '___POST_MESSAGE___', '___POST_MESSAGE___']) {
    act(() => page().onMessage!(text))
    steps.push([await appInfo.isTraceEnabled(), mockHandle.post.mock.lastCall![0]])
  }
  expect(steps).toEqual([
    [null, 'false'],
    ['true', 'true'],
    ['false', 'false'],
  ])
})

test('a page that can not be reached says so; the terms of the dialog can be tried again', () => {
  render(<WebPageView {...sceneProps} url={URL} />)
  act(() => page().onFailed())
  expect(screen.getByText('页面加载失败,请检查网络')).toBeVisible()

  render(<PrivacyWebModal url={URL} onCancel={pop} />)
  // The page did load, but as a refusal, which the strict dialog counts as a failure.
  load('502', false, true)
  fireEvent.press(screen.getByText('Network connection failed. Click to retry.'))
  load('Privacy')
  expect(screen.queryByText('Network connection failed. Click to retry.')).toBeNull()
})
