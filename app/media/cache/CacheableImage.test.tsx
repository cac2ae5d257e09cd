import { act, render, screen } from '@testing-library/react-native'
import { Image } from 'react-native'
import { storagePath } from '@/app/core/common/helpers'
import { testReply } from '@/app/core/net/testReply'
import { downloadFile, fileExists, pathIn, removeFile, writeText } from '@/platform/files'
import { http } from '@/platform/http'
import * as network from '@/platform/network'
import { CacheableImage } from './CacheableImage'
import { goOnline } from './testOnline'
import { PicturesContext } from './useCachedPicture'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

let report: (isConnected: boolean) => void
beforeAll(() => {
  jest.spyOn(network, 'watchNetwork').mockImplementation(onChange => {
    report = onChange
    return () => {}
  })
  goOnline()
})
beforeEach(() => {
  report(true)
  jest.clearAllMocks()
})

const settle = () => act(() => new Promise(resolve => setTimeout(resolve)))
const shown = () => screen.UNSAFE_queryAllByType(Image).map(image => image.props.source.uri)
const isThere = (key: string) => fileExists(pathIn('media', key))

test('two views of a key share one download, and later ones show the file without a request', async () => {
  const onLoad = jest.fn(() => ({ type: 'what a dispatch answers' }))
  const picture = <CacheableImage source={{ uri: 'shared' }} onLoad={onLoad} />
  render(
    <>
      {picture}
      {picture}
    </>,
  )
  expect(shown()).toEqual([])
  await settle()
  expect(shown()).toEqual([pathIn('media', 'shared'), pathIn('media', 'shared')])
  expect(onLoad).toHaveBeenCalledTimes(2)

  report(false)
  render(picture)
  expect(shown()).toEqual([pathIn('media', 'shared')])
  expect(onLoad).toHaveBeenCalledTimes(3)
  expect(downloadFile).toHaveBeenCalledTimes(1)
})

test('a picture that stands in every row of a list is loaded once', async () => {
  const rows = Array.from({ length: 9 }, (_, row) => (
    <CacheableImage key={row} source={{ uri: 'face' }} />
  ))
  render(<>{rows}</>)
  await settle()
  expect(shown()).toHaveLength(9)
  expect(downloadFile).toHaveBeenCalledTimes(1)
})

test('a picture that arrives between a drawing and its effect shows', async () => {
  const address = 'file:///just-here.jpg'
  const held = jest.fn<string | undefined, []>(() => address).mockReturnValueOnce(undefined)
  render(
    <PicturesContext value={{ held, load: async () => address }}>
      <CacheableImage source={{ uri: 'just here' }} />
    </PicturesContext>,
  )
  await settle()
  expect(shown()).toEqual([address])
})

test('who looks closer at an awaited picture sees it with the tile, before those behind it', async () => {
  const write = jest.mocked(downloadFile).getMockImplementation()!
  jest
    .mocked(downloadFile)
    .mockImplementation(download =>
      download.url.endsWith('tapped')
        ? write(download)
        : new Promise((_, reject) => download.signal!.addEventListener('abort', reject)),
    )
  const view = (key: string) => <CacheableImage key={key} source={{ uri: key }} />
  render(<>{['slow 1', 'slow 2', 'slow 3', 'tapped', 'slow 4', 'slow 5'].map(view)}</>)
  render(view('tapped'))
  await settle()
  expect(shown()).toEqual([pathIn('media', 'tapped')])
  jest.mocked(downloadFile).mockImplementation(write)
})

test('a picture that an earlier run of the app has kept shows offline', async () => {
  report(false)
  await writeText(pathIn('documents', 'kept'), 'a picture')
  render(<CacheableImage source={{ uri: 'kept' }} />)
  await settle()
  expect(shown()).toEqual([pathIn('documents', 'kept')])
  expect(downloadFile).not.toHaveBeenCalled()
})

test('a refused picture leaves no file, and the next view asks again', async () => {
  jest.mocked(downloadFile).mockImplementationOnce(async ({ path }) => {
    await writeText(path, 'No such picture')
    return 404
  })
  render(<CacheableImage source={{ uri: 'late' }} />)
  await settle()
  expect(shown()).toEqual([])
  expect(await isThere('late')).toBe(false)

  render(<CacheableImage source={{ uri: 'late' }} />)
  await settle()
  expect(shown()).toEqual([pathIn('media', 'late')])
})

test('a picture that wants a connection loads when there is one', async () => {
  report(false)
  render(<CacheableImage source={{ uri: 'basement' }} />)
  await settle()
  expect(downloadFile).not.toHaveBeenCalled()

  jest.mocked(downloadFile).mockRejectedValueOnce(new Error('The connection was lost.'))
  report(true)
  await settle()
  expect(shown()).toEqual([])

  report(true)
  await settle()
  expect(shown()).toEqual([pathIn('media', 'basement')])
})

test('without the storage path nothing is loaded: it is asked for until it is there', async () => {
  storagePath.set(null)
  jest.mocked(http).mockRejectedValueOnce(new Error('The answer was lost.'))
  render(<CacheableImage source={{ uri: 'first' }} />)
  await settle()
  expect(downloadFile).not.toHaveBeenCalled()

  jest.mocked(http).mockResolvedValueOnce(testReply('{"code":"0","data":"/ceph/"}'))
  render(<CacheableImage source={{ uri: 'second' }} />)
  await settle()
  const asked = jest.mocked(downloadFile).mock.calls.map(([{ url }]) => new URL(url).pathname)
  expect(asked.sort()).toEqual(['/ceph/first', '/ceph/second'])
  expect(http).toHaveBeenCalledTimes(2)
})

test('a view that has left ends its download, and one that waits asks for nothing more', async () => {
  jest.mocked(downloadFile).mockImplementationOnce(async ({ path, signal }) => {
    await writeText(path, 'half a pic')
    return new Promise((_, reject) => signal!.addEventListener('abort', reject))
  })
  const { rerender, unmount } = render(<CacheableImage source={{ uri: 'left' }} />)
  await settle()
  report(false)
  rerender(<CacheableImage source={{ uri: 'next' }} />)
  await settle()
  expect(removeFile).toHaveBeenCalledWith(`${pathIn('media', 'left')}.part`)
  unmount()
  report(true)
  await settle()
  expect(downloadFile).toHaveBeenCalledTimes(1)
  expect([await isThere('left'), await isThere('next')]).toEqual([false, false])
})

test('a key that leads out of the folder touches no file', async () => {
  render(<CacheableImage source={{ uri: '../session' }} />)
  await settle()
  expect(shown()).toEqual([])
  expect(fileExists).not.toHaveBeenCalled()
  expect(downloadFile).not.toHaveBeenCalled()
})
