/*
 * Walks requestPhotoPermission through a table of permission answers on both platforms, with the
 * platform's alerts, links and permissions mocked. Each alert is answered at once by pressing one
 * of its buttons, so a run ends when one of the two callbacks resolves the promise. The messages
 * shown and the visits to the settings are then compared with the row.
 */
import { Platform } from 'react-native'
import { systemAlert, type SystemAlertButton } from '@/platform/alerts'
import { openAppSettings } from '@/platform/links'
import { checkPermission, requestPermission, type PermissionAnswer } from '@/platform/permissions'
import { requestPhotoPermission } from './photoPermission'

jest.mock('@/platform/alerts')
jest.mock('@/platform/links')
jest.mock('@/platform/permissions')

jest.spyOn(console, 'warn').mockImplementation(() => {})

const EXPLANATION = 'Album permission is required'
const PHOTOS = '请在手机的"设置"中，允许Amperio访问您的相册'
const STORAGE = '请在手机的"设置"中，允许Amperio访问您的存储'

type Road = {
  readonly on: 'ios' | 'android'
  readonly held: PermissionAnswer
  /** What the user answers; none: the phone can't ask. */
  readonly given?: PermissionAnswer
  /** The button of the alert that leads to the settings. */
  readonly press?: '取消' | '允许'
  readonly alerts: readonly string[]
  readonly ends: 'granted' | 'denied'
}

test.each<Road>([
  { on: 'ios', held: 'limited', alerts: [], ends: 'granted' },
  { on: 'ios', held: 'denied', given: 'granted', alerts: [], ends: 'granted' },
  { on: 'ios', held: 'denied', given: 'blocked', press: '取消', alerts: [PHOTOS], ends: 'denied' },
  { on: 'ios', held: 'denied', given: 'blocked', press: '允许', alerts: [PHOTOS], ends: 'denied' },
  { on: 'ios', held: 'denied', alerts: [], ends: 'denied' },
  { on: 'android', held: 'granted', alerts: [], ends: 'granted' },
  { on: 'android', held: 'denied', given: 'granted', alerts: [EXPLANATION], ends: 'granted' },
  {
    on: 'android',
    held: 'denied',
    given: 'denied',
    press: '允许',
    alerts: [EXPLANATION, STORAGE],
    ends: 'denied',
  },
  { on: 'android', held: 'denied', alerts: [EXPLANATION], ends: 'denied' },
])('$on: $held, then $given, then $press: $ends', async road => {
  jest.clearAllMocks()
  jest.replaceProperty(Platform, 'OS', road.on)
  jest.mocked(checkPermission).mockResolvedValue(road.held)
  if (road.given) jest.mocked(requestPermission).mockResolvedValue(road.given)
  else jest.mocked(requestPermission).mockRejectedValue(new Error('The phone cannot ask.'))
  // 'OK' answers the explanation that comes before the request on Android; the other texts belong
  // to the alert about the settings. A row without `press` that reached that alert would throw
  // here, as no button matches.
  const press = (buttons: readonly SystemAlertButton[] = []) =>
    buttons.find(({ text }) => text === 'OK' || text === road.press)!.onPress!()
  jest.mocked(systemAlert).mockImplementation((_title, _message, buttons) => press(buttons))

  // Waits for a callback, not for the function's own promise: on an iPhone `onGranted` goes
  // through afterInteractions, and after a refusal the answer comes from a button.
  const ended = await new Promise(resolve => {
    void requestPhotoPermission(
      () => resolve('granted'),
      () => resolve('denied'),
    )
  })
  expect(ended).toBe(road.ends)
  const shown = jest.mocked(systemAlert).mock.calls.map(([, message]) => message)
  expect(shown).toEqual(road.alerts.map(text => expect.stringContaining(text)))
  // The settings button calls `onDenied` first and openAppSettings in the same press, so the visit
  // is already counted when the test goes on.
  expect(openAppSettings).toHaveBeenCalledTimes(road.press === '允许' ? 1 : 0)
})
