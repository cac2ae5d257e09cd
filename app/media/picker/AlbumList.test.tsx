/*
 * Renders the album list inside a real store and a test scene, with the photo platform mocked. One
 * test walks through three visits: an empty library, one with albums, and one whose reading fails.
 * The visits share the store, so their order matters: the third expects the rows that the second
 * left there.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { legacy_createStore as createStore } from 'redux'
import { combineSlices } from '@/app/core/common/slices'
import { feedbackSlice } from '@/app/media/feedback/feedbackSlice'
import { SceneContext } from '@/app/ui/scene/scene'
import { testScene } from '@/app/ui/scene/testScene'
import { countPhotos, listAlbums, listPhotos, type LibraryPhoto } from '@/platform/photos'
import { AlbumList } from './AlbumList'

jest.mock('@/platform/photos')
jest.spyOn(console, 'warn').mockImplementation(() => {})

const photo = (uri: string): LibraryPhoto => ({ uri, filename: uri, type: 'photo' })
/**
 * One photo for each character: 'abc' gives three, the empty string gives none.
 */
const page = (uris: string) => ({
  photos: [...uris].map(photo),
  endCursor: '',
  hasNextPage: false,
})
const settle = () => act(() => new Promise(resolve => setTimeout(resolve, 5)))

const store = createStore(combineSlices({ feedBack: feedbackSlice }).reducer)

async function open() {
  const changeAlbum = jest.fn()
  const scene = testScene()
  const { navigation } = scene
  const { unmount } = render(
    <Provider store={store}>
      <SceneContext value={scene}>
        <AlbumList navigation={navigation} route={{ id: 'albums' }} changeAlbum={changeAlbum} />
      </SceneContext>
    </Provider>,
  )
  await settle()
  return { changeAlbum, unmount }
}
/**
 * The children as they were passed, so a count is the number 3 and not the text '3'.
 */
const rows = () => screen.getAllByText(/./).map(({ props }) => props.children)

test('lists the library and its albums with photos, and keeps them for the next visit', async () => {
  jest.mocked(listPhotos).mockResolvedValue(page(''))
  const first = await open()
  expect(rows()).toEqual(['请选择相册', '暂无相册'])
  first.unmount()

  jest.mocked(listAlbums).mockResolvedValue([
    { id: '4', name: 'Substation 4' },
    { id: '5', name: 'Empty' },
  ])
  // The whole library is asked for without an album, which the map does not hold, so it counts 3.
  // Album 5 keeps its 0, as ?? replaces null and undefined alone, and is left out of the rows.
  const counts = new Map([
    ['4', 2],
    ['5', 0],
  ])
  jest.mocked(countPhotos).mockImplementation(async album => counts.get(album!) ?? 3)
  jest.mocked(listPhotos).mockImplementation(async ({ album }) => page(album ? 'b' : 'abc'))
  const second = await open()
  const albums = ['请选择相册', '所有照片', 3, 'Substation 4', 2]
  expect(rows()).toEqual(albums)
  fireEvent.press(screen.getByText('Substation 4'))
  fireEvent.press(screen.getByText('所有照片'))
  // The second press comes after the first has handed over its album, and is ignored.
  expect(second.changeAlbum.mock.calls).toEqual([['Substation 4', '4']])
  second.unmount()

  jest.mocked(listAlbums).mockRejectedValue(new Error('The library is busy.'))
  await open()
  expect(rows()).toEqual(albums)
  // Logging out empties the kept albums, so the failed reading now shows with its retry button.
  act(() => void store.dispatch({ type: 'LOGOUT_SUCCESS' }))
  expect(screen.getByTestId('load.retry')).toBeVisible()
})
