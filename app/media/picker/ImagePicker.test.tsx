/*
 * Drives the whole picker, from permission to handing over, with camera, permissions, photo
 * library and system alerts mocked. Each test sets what the platform answers, opens the picker
 * through one helper, and then looks at the screen and at the calls to the caller and the
 * navigation. What the tests share is put back before each of them.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { AppState, Platform } from 'react-native'
import { openAlerts } from '@/app/ui/dialogs/modalAlert'
import { testNavigation } from '@/app/ui/scene/testScene'
import { takePicture } from '@/platform/camera'
import { checkPermission, requestPermission } from '@/platform/permissions'
import { choosePhotos, listPhotos, type LibraryPhoto } from '@/platform/photos'
import { ImagePicker } from './ImagePicker'

// Answers a system alert at once, by pressing its first button.
jest.mock('@/platform/alerts', () => ({
  systemAlert: jest.fn((_title, _message, buttons) => buttons[0].onPress()),
}))
jest.mock('@/platform/camera')
jest.mock('@/platform/permissions')
jest.mock('@/platform/photos')
jest.spyOn(console, 'warn').mockImplementation(() => {})

const photo = (name: string): LibraryPhoto => ({
  uri: `content://media/${name}`,
  filename: `${name}.jpg`,
  type: 'photo',
})
/**
 * Gives pending promises 5 ms of real time to resolve, inside act so that React applies the
 * updates that follow.
 */
const settle = () => act(() => new Promise(resolve => setTimeout(resolve, 5)))
const tick = (name: string) => fireEvent.press(screen.getByLabelText(`${name}.jpg`))
const press = (id: string) => fireEvent.press(screen.getByTestId(id))

// Clearing the mocks forgets their calls but not their answers, so the usual ones are set again:
// Android, permission granted, and a single page of three photos. The list of open alerts lives
// outside the component and has to be emptied as well.
beforeEach(() => {
  jest.clearAllMocks()
  openAlerts.set([])
  jest.replaceProperty(Platform, 'OS', 'android')
  jest.mocked(checkPermission).mockResolvedValue('granted')
  const page = { photos: ['a', 'b', 'c'].map(photo), endCursor: '3', hasNextPage: false }
  jest.mocked(listPhotos).mockResolvedValue(page)
})

async function open(inputs: { readonly max?: number } = {}) {
  const navigation = testNavigation()
  const dataChanged = jest.fn()
  const route = { id: 'imagePicker' }
  render(<ImagePicker {...{ navigation, route, dataChanged, ...inputs }} />)
  await settle()
  return { navigation, dataChanged }
}

test('hands over up to `max` photos in the order of their ticks, once, and closes', async () => {
  const { navigation, dataChanged } = await open({ max: 2 })
  // With room for two, c and a are taken and b is dropped. The order c, a differs from that of the
  // grid, which shows that the ticks decide it.
  tick('c')
  tick('a')
  tick('b')
  expect(screen.getByText('Photo（2/2）')).toBeVisible()
  expect(screen.getByLabelText('b.jpg')).not.toBeChecked()

  // There is no room for a photo that is taken now.
  press('picker.camera')
  await settle()
  expect(takePicture).toHaveBeenCalled()
  expect(dataChanged).not.toHaveBeenCalled()

  // Two presses in a row must lead to one handing over and one pop.
  press('picker.done')
  press('picker.done')
  await settle()
  const names = dataChanged.mock.calls.map(([images]) =>
    images.map(({ filename }: LibraryPhoto) => filename),
  )
  expect(names).toEqual([['c.jpg', 'a.jpg']])
  expect(navigation.pop).toHaveBeenCalledTimes(1)
})

test('another album shows its own photos, and nothing ticked', async () => {
  const { navigation } = await open()
  tick('a')
  press('toolbar.title')
  // The album screen is not rendered here. The test takes the callback from the pushed scene and
  // calls it as a row would.
  const [, scene] = navigation.push.mock.calls[0]
  void act(() => scene.passProps.changeAlbum('Substation 4', '4'))
  await settle()
  expect(listPhotos).toHaveBeenLastCalledWith(expect.objectContaining({ album: '4' }))
  expect(screen.getByText('Substation 4')).toBeVisible()
  expect(screen.getByLabelText('a.jpg')).not.toBeChecked()
})

test('who grants the photos later, in the settings, comes back to them', async () => {
  // Spied on before the picker opens, to catch the listener that it adds.
  const watched = jest.spyOn(AppState, 'addEventListener')
  jest.mocked(checkPermission).mockResolvedValue('blocked')
  jest.mocked(requestPermission).mockResolvedValue('blocked')
  await open()
  expect(openAlerts.get()).toHaveLength(1)
  expect(screen.queryByTestId('picker.grid')).toBeNull()
  expect(screen.getByTestId('picker.settings')).toBeVisible()

  jest.mocked(checkPermission).mockResolvedValue('granted')
  // Calls the listener added last as if the app had come back to the front, which makes the picker
  // check the permission again.
  act(() => watched.mock.lastCall![1]('active'))
  await settle()
  expect(screen.getByLabelText('a.jpg')).toBeVisible()
})

test('an iPhone shows the grid at once, and lists the photos after the answer', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios')
  let answer: (given: 'limited') => void
  jest.mocked(checkPermission).mockResolvedValue('denied')
  // The request stays open until the test calls answer, so the grid can be looked at before the
  // user has decided.
  jest.mocked(requestPermission).mockReturnValue(new Promise(resolve => (answer = resolve)))
  await open()
  expect(screen.getByTestId('picker.camera')).toBeVisible()
  expect(listPhotos).not.toHaveBeenCalled()
  answer!('limited')
  await settle()
  expect(screen.getByLabelText('a.jpg')).toBeVisible()

  // Whoever has selected some photos for the app can select others.
  const others = { photos: [photo('d')], endCursor: '1', hasNextPage: false }
  // Choosing starts the grid anew, so it lists again and gets d this time.
  jest.mocked(listPhotos).mockResolvedValue(others)
  press('picker.choose')
  await settle()
  expect(choosePhotos).toHaveBeenCalled()
  expect(screen.getByLabelText('d.jpg')).toBeVisible()
})

test('where the library cannot be read, one can take a photo, or try again', async () => {
  // Fails once; the retry gets the usual page.
  jest.mocked(listPhotos).mockRejectedValueOnce(new Error('The library is busy.'))
  await open()
  expect(screen.getByTestId('picker.camera')).toBeVisible()
  press('load.retry')
  await settle()
  expect(screen.getByLabelText('a.jpg')).toBeVisible()
})
