import { act, render, screen } from '@testing-library/react-native'
import { Image, Text } from 'react-native'
import * as files from '@/platform/files'
import { NetworkImage } from './NetworkImage'
import { goOnline } from './testOnline'

const { downloadFile, pathIn } = files

beforeAll(goOnline)

const COVER = { uri: 'file:///building.png' }
const BOX = { width: 76, height: 50, defaultSource: COVER }
const settle = () => act(() => new Promise(resolve => setTimeout(resolve)))
const shown = () => screen.UNSAFE_queryAllByType(Image).map(image => image.props.source.uri)

test('a cover stands in for the picture of a key until it is there', async () => {
  render(
    <NetworkImage {...BOX} name="key">
      <Text>Urgent</Text>
    </NetworkImage>,
  )
  expect(shown()).toEqual([COVER.uri])
  screen.getByText('Urgent')
  await settle()
  expect(shown()).toEqual([pathIn('media', 'key')])
  screen.getByText('Urgent')
})

test('a photo of this phone is not hidden by the cover, and without a name there is only the cover', () => {
  const { rerender } = render(<NetworkImage {...BOX} name="file:///camera/shot.jpg" />)
  expect(shown()).toEqual(['file:///camera/shot.jpg'])
  rerender(<NetworkImage {...BOX} name="" />)
  expect(shown()).toEqual([COVER.uri])
})

test('a picture that is not to be drawn keeps its place and loads nothing', async () => {
  jest.mocked(downloadFile).mockClear()
  render(<NetworkImage {...BOX} name="other" render={false} />)
  await settle()
  expect(shown()).toEqual([])
  expect(screen.toJSON()).toHaveStyle({ width: 76, height: 50 })
  expect(downloadFile).not.toHaveBeenCalled()
})

test('what lies over a picture is there before the picture, and without it', async () => {
  jest.mocked(downloadFile).mockResolvedValueOnce(404)
  render(
    <NetworkImage name="lost" width={76} height={50}>
      <Text>Delete</Text>
    </NetworkImage>,
  )
  screen.getByText('Delete')
  await settle()
  screen.getByLabelText('Image loading failure!')
  screen.getByText('Delete')
})

test('a cover is found where an update of the app has moved it', async () => {
  jest.spyOn(files, 'localAddress').mockImplementation(path => path.replace('/old/', '/new/'))
  render(<NetworkImage {...BOX} defaultSource={{ uri: 'file:///old/shot.jpg' }} name="unsent" />)
  expect(shown()).toEqual(['file:///new/shot.jpg'])
  await settle()
})
