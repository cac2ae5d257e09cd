/*
 * Checks takePhoto with the camera, the permissions, the library and the system alerts mocked. The
 * time of the last accepted call lives in takePhoto's module and outlasts a single test, so the
 * clock is faked and moved on by hand.
 */
import { Platform } from 'react-native'
import { openAlerts } from '@/app/ui/dialogs/modalAlert'
import { systemAlert } from '@/platform/alerts'
import { takePicture } from '@/platform/camera'
import { checkPermission, requestPermission, type Permission } from '@/platform/permissions'
import { savePhoto } from '@/platform/photos'
import { takePhoto } from './takePhoto'

// Presses the first button of an alert at once, so that an explanation does not hold up the
// request behind it.
jest.mock('@/platform/alerts', () => ({
  systemAlert: jest.fn((_title, _message, buttons) => buttons[0].onPress()),
}))
jest.mock('@/platform/camera')
jest.mock('@/platform/permissions')
jest.mock('@/platform/photos')

jest.spyOn(console, 'warn').mockImplementation(() => {})

let now = 1_800_000_000_000
beforeEach(() => {
  jest.clearAllMocks()
  openAlerts.set([])
  // A minute's step takes the first call of a test past the pause that the test before it left
  // behind.
  now += 60_000
  jest.spyOn(Date, 'now').mockImplementation(() => now)
  jest.mocked(takePicture).mockResolvedValue({ uri: 'file:///camera/7.jpg', fileName: 'shot.jpg' })
})

async function taken() {
  const callback = jest.fn()
  await takePhoto(callback)
  // Two levels come off, the arguments of a call and the list in them: [[[photo]]] becomes
  // [photo]. An empty result means that nothing was handed over.
  return callback.mock.calls.flat(2)
}

test('whoever calls, a second tap within 1.5 seconds opens no second camera', async () => {
  await Promise.all([taken(), taken()])
  now += 1499
  await taken()
  expect(takePicture).toHaveBeenCalledTimes(1)
  // Now 1500 ms have passed, which is no longer less than the pause. The call turned down at 1499
  // did not start the pause anew, or this one would be turned down too.
  now += 1
  await taken()
  expect(takePicture).toHaveBeenCalledTimes(2)
})

test.each([
  ['ios', { uri: '/camera/7.jpg' }],
  ['android', { uri: 'file:///camera/7.jpg', name: '' }],
] as const)('%s hands over the photo and keeps a copy in the library', async (os, photo) => {
  jest.replaceProperty(Platform, 'OS', os)
  expect(await taken()).toEqual([{ ...photo, filename: 'shot.jpg', isStatic: true }])
  expect(savePhoto).toHaveBeenCalledWith(photo.uri)
  now += 2000
  jest.mocked(takePicture).mockResolvedValue({ uri: 'file:///camera/8.jpg' })
  // The second shot has no file name, so the name is made from the clock.
  expect(await taken()).toMatchObject([{ filename: `${now}.jpg` }])
})

test.each<[string, typeof Platform.OS, Permission | null, number, string | null]>([
  ['a refused camera', 'ios', 'camera', 0, 'access your camera'],
  ['a refused camera', 'android', 'camera', 1, 'access your camera'],
  ['a refused storage', 'android', 'photoWrite', 1, 'read and write your storage'],
  ['a browser, which is not asked', 'web', 'camera', 0, null],
])('%s on %s', async (_, os, refused, explanations, alert) => {
  jest.replaceProperty(Platform, 'OS', os)
  const answer = async (permission: Permission) => (permission === refused ? 'blocked' : 'granted')
  jest.mocked(checkPermission).mockImplementation(answer)
  jest.mocked(requestPermission).mockImplementation(answer)
  expect(await taken()).toHaveLength(alert ? 0 : 1)
  // Only explanations go through systemAlert; the refusal itself is found in `openAlerts`. With
  // storage refused, the camera counts as granted from the start and needs no explanation, which
  // leaves one.
  expect(systemAlert).toHaveBeenCalledTimes(explanations)
  const shown = openAlerts.get().map(({ title }) => title)
  expect(shown).toEqual(alert ? [expect.stringContaining(alert)] : [])
})

test('a cancelled or failed camera hands nothing over', async () => {
  jest.mocked(takePicture).mockResolvedValueOnce(null)
  expect(await taken()).toEqual([])
  now += 2000
  jest.mocked(takePicture).mockRejectedValueOnce(new Error('The camera is in use.'))
  expect(await taken()).toEqual([])
})
