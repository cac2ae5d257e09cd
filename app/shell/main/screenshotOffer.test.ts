import { Platform } from 'react-native'
import { answerAlert, openAlerts } from '@/app/ui/dialogs/modalAlert'
import { systemAlert } from '@/platform/alerts'
import { openAppSettings } from '@/platform/links'
import { checkPermission, requestPermission } from '@/platform/permissions'
import { photoSavedSince } from '@/platform/screenshots'
import { shareFile } from '@/platform/share'
import { offerScreenshot } from './screenshotOffer'

jest.mock('@/platform/alerts', () => ({
  systemAlert: jest.fn((_title, _message, buttons) => buttons[0].onPress()),
}))
jest.mock('@/platform/links')
jest.mock('@/platform/permissions')
jest.mock('@/platform/screenshots')
jest.mock('@/platform/share')

jest.replaceProperty(Platform, 'OS', 'android')

const SCREENSHOT = 'file:///storage/Pictures/Screenshots/1.png'
const shared = () => jest.mocked(shareFile).mock.calls.flat()

test('a refusal leads to the settings, and is not questioned again', async () => {
  jest.mocked(checkPermission).mockResolvedValue('denied')
  jest.mocked(requestPermission).mockResolvedValue('denied')
  await offerScreenshot(1)
  const [alert] = openAlerts.get()
  answerAlert(alert!.id, 1)
  expect(openAppSettings).toHaveBeenCalled()

  await offerScreenshot(2)
  expect(systemAlert).toHaveBeenCalledTimes(1)
  expect(photoSavedSince).not.toHaveBeenCalled()
})

test('each screenshot is offered once, and other pictures never', async () => {
  jest.mocked(checkPermission).mockResolvedValue('granted')
  jest.mocked(photoSavedSince).mockResolvedValue(SCREENSHOT)
  await Promise.all([offerScreenshot(1), offerScreenshot(1)])
  await offerScreenshot(1)
  jest.mocked(photoSavedSince).mockResolvedValue('file:///storage/DCIM/2.jpg')
  await offerScreenshot(2)
  expect(shared()).toEqual([SCREENSHOT])
})
