/*
 * Runs the scan page against a mocked camera, mocked permissions and a fake navigation. The camera
 * mock draws nothing, but its recorded props let a test report codes and read the torch, while the
 * navigation can be covered and uncovered at will. Time is faked as well, so a test has to let
 * some pass before a permission answer or a change of focus shows on the page.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { AppState, Platform } from 'react-native'
import { testNavigation } from '@/app/ui/scene/testScene'
import { systemAlert } from '@/platform/alerts'
import { CodeCamera } from '@/platform/CodeCamera'
import { checkPermission, requestPermission, type PermissionAnswer } from '@/platform/permissions'
import { ScanView, type ScanInputs } from './ScanView'

jest.mock('@/platform/alerts')
jest.mock('@/platform/CodeCamera', () => ({ CodeCamera: jest.fn(() => null) }))
jest.mock('@/platform/language', () => ({ getInterfaceLocale: () => 'zh-Hans-CN' }))
jest.mock('@/platform/links')
jest.mock('@/platform/permissions')

/** A screen that others can cover. */
function newScreen() {
  // Listeners for focus and blur share one set and are all called on a change. That works because
  // the page's listeners ask isFocused themselves, so the value has to be set before they are
  // called.
  const listeners = new Set<() => void>()
  let isFocused = true
  return {
    ...testNavigation(),
    isFocused: () => isFocused,
    addListener: (_: string, listener: () => void) => {
      listeners.add(listener)
      return () => void listeners.delete(listener)
    },
    setFocused(value: boolean) {
      isFocused = value
      listeners.forEach(listener => listener())
    },
  }
}

/**
 * The async form also lets promises settle between timers, and act applies the state changes that
 * follow.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))

async function open(inputs: ScanInputs = {}) {
  const navigation = newScreen()
  render(<ScanView navigation={navigation} route={{ id: 'scan' }} {...inputs} />)
  await pass(10)
  return navigation
}

const HINT = '将二维码放入框内，即可自动扫描'
/** The hint shows with the camera. */
const isCameraOn = () => screen.queryByText(HINT) !== null
/**
 * The props of the latest render. They remain available after the camera is unmounted, so a test
 * can also send a late report.
 */
const camera = () => jest.mocked(CodeCamera).mock.lastCall![0]
/** The camera reports all codes of a picture in one go. */
const show = (...codes: string[]) => act(() => codes.forEach(camera().onCode))
const torch = () => screen.getByRole('switch', { name: '手电筒' })

beforeEach(() => {
  jest.useFakeTimers()
  jest.mocked(systemAlert).mockReset()
  jest.mocked(checkPermission).mockResolvedValue('granted')
})
afterEach(() => {
  jest.useRealTimers()
  jest.restoreAllMocks()
})

const REASON = '系统需要获取相机权限，以完成扫描二维码和拍照等功能。'
const REFUSED = '请在手机的"设置"中，允许此应用访问您的摄像头'

// The columns are the system, the permission found, the answer to the request, whether the camera
// ends up on, and the messages shown on the way.
test.each<['ios' | 'android', PermissionAnswer, PermissionAnswer, boolean, readonly string[]]>([
  ['ios', 'granted', 'blocked', true, []],
  ['ios', 'denied', 'granted', true, []],
  ['ios', 'blocked', 'blocked', false, [REFUSED]],
  ['ios', 'unavailable', 'unavailable', false, []],
  ['android', 'granted', 'blocked', true, []],
  ['android', 'denied', 'granted', true, [REASON]],
  ['android', 'denied', 'denied', false, [REASON, REFUSED]],
])('%s: %s, and %s when asked', async (system, before, asked, isOn, alerts) => {
  jest.replaceProperty(Platform, 'OS', system)
  jest.mocked(checkPermission).mockResolvedValue(before)
  jest.mocked(requestPermission).mockResolvedValue(asked)
  // Presses the last button of each alert at once, which stands for the user agreeing to go on.
  jest.mocked(systemAlert).mockImplementation((_title, _message, buttons) => {
    buttons?.at(-1)?.onPress?.()
  })
  await open()
  expect(isCameraOn()).toBe(isOn)
  expect(jest.mocked(systemAlert).mock.calls.map(([, message]) => message)).toEqual(alerts)
})

test('whoever grants the camera in the settings finds it on when coming back', async () => {
  // The spy has to be in place before the page opens, or it would miss the listener that is called
  // below.
  const watch = jest.spyOn(AppState, 'addEventListener')
  jest.mocked(checkPermission).mockResolvedValue('blocked')
  jest.mocked(requestPermission).mockResolvedValue('blocked')
  await open()
  jest.mocked(checkPermission).mockResolvedValue('granted')
  watch.mock.calls.forEach(([, listener]) => listener('active'))
  await pass(10)
  expect(isCameraOn()).toBe(true)
})

test('the first code goes to the caller, and the page closes', async () => {
  const scanResult = jest.fn()
  const navigation = await open({ scanResult })
  // All three reach the same handler before the page renders again. The empty text is ignored, Q4
  // is handed over, and leaving pauses the scanner, so Q5 comes too late.
  show('', 'Q4', 'Q5')
  // The camera is gone by now, so this goes to the handler of its last render.
  show('Q6')
  expect(scanResult.mock.calls).toEqual([['Q4']])
  expect(navigation.pop).toHaveBeenCalledTimes(1)
  expect(isCameraOn()).toBe(false)
})

test('a caller that goes on by itself gets more codes, but none while covered', async () => {
  const scanResult = jest.fn()
  const navigation = await open({ scanResult, pushToComponent: true })
  fireEvent.press(torch())
  expect(camera().isTorchOn).toBe(true)

  // Q4 is reported at 0, 500 and 1000 milliseconds. The second comes within a second of the first
  // and is dropped; the third counts again.
  show('Q4')
  await pass(500)
  show('Q4')
  await pass(500)
  show('Q4')
  expect(scanResult.mock.calls).toEqual([['Q4'], ['Q4']])

  // Q5 is refused at once because the screen has lost focus, although the camera is switched off
  // only after the wait.
  navigation.setFocused(false)
  show('Q5')
  await pass(10)
  expect(isCameraOn()).toBe(false)
  expect(torch()).not.toBeChecked()

  navigation.setFocused(true)
  await pass(10)
  // Covering the page put the torch out, and coming back does not light it again.
  expect(camera().isTorchOn).toBe(false)
  show('Q6')
  expect(scanResult.mock.calls.slice(2)).toEqual([['Q6']])
  expect(navigation.pop).not.toHaveBeenCalled()
})
