/*
 * Drives the thumbnail through progress, refusal, retry and success by answering its uploads by
 * hand. The mocked uploadForm puts each request into sent and leaves it pending, so a test decides
 * when and in which order replies arrive. The index in sent is the order in which uploads started,
 * and a retry adds a new entry instead of reusing the old one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { onAppEvent } from '@/app/core/common/appEvents'
import { uploadForm, type Upload, type UploadReply } from '@/platform/upload'
import { UploadingImage } from './UploadingImage'

jest.mock('@/platform/upload')

type Sent = Upload & {
  readonly answer: (reply: UploadReply) => void
  readonly fail: (error: Error) => void
}

let sent: Sent[]
beforeEach(() => {
  sent = []
  jest.spyOn(console, 'warn').mockImplementation()
  // Keeping both ends of the promise beside the request lets a test report progress, answer or
  // fail for one upload while others still wait.
  jest
    .mocked(uploadForm)
    .mockImplementation(
      upload => new Promise((answer, fail) => void sent.push({ ...upload, answer, fail })),
    )
})

const settle = () => act(() => new Promise(resolve => setTimeout(resolve)))
const loadComplete = jest.fn()
const remove = jest.fn()
const thumbnail = (props: {
  uri?: string
  choice?: number
  loaded?: boolean
  postUri?: string
}) => (
  <UploadingImage
    name="image-7"
    width={90}
    height={90}
    loadComplete={loadComplete}
    onLongPress={remove}
    {...props}
  >
    <Text>Overlay</Text>
  </UploadingImage>
)

test('a picture clears as it goes; a refused one is tried again by a tap, or removed', async () => {
  render(thumbnail({ uri: 'file:///a.jpg', postUri: '123/logo/upload' }))
  await settle()
  expect(sent[0]?.url).toMatch(/\/kiba-bff\/bff\/123\/logo\/upload$/)
  act(() => sent[0]?.onProgress?.(1, 2))
  screen.getByText('50%')
  expect(screen.getByRole('progressbar')).toHaveAccessibilityValue({ min: 0, max: 100, now: 50 })

  for (const failed of [0, 1]) {
    // The first round is answered with status 200 but an error code in the body, which must count
    // as a failure just like the lost connection of the second round.
    if (failed) sent[failed]?.fail(new Error('The connection was lost.'))
    else sent[failed]?.answer({ status: 200, text: '{"code":"E0001"}' })
    await settle()
    const retry = screen.getByRole('button', { name: /Retry/ })
    fireEvent(retry, 'longPress')
    expect(remove).toHaveBeenCalledTimes(failed + 1)
    fireEvent.press(retry)
    await settle()
    screen.getByText('0%')
  }
  sent[2]?.answer({ status: 200, text: '{"Result":"image-7"}' })
  await settle()
  screen.getByText('Overlay')
  expect(loadComplete.mock.calls).toEqual([['{"Result":"image-7"}']])
})

test('a late reply of an earlier picture is not taken for the one that is shown, which can be sent anew', async () => {
  // The mock is shared by the tests of this file, and the one before has already called it.
  loadComplete.mockClear()
  render(thumbnail({ uri: 'file:///a.jpg' }))
  await settle()
  screen.rerender(thumbnail({ uri: 'file:///b.jpg' }))
  await settle()
  sent[0]?.answer({ status: 200, text: 'a' })
  await settle()
  screen.getByText('0%')
  expect(loadComplete).not.toHaveBeenCalled()

  sent[1]?.fail(new Error('The connection was lost.'))
  await settle()
  // The file is the same as the failed one, so only the new choice starts the third upload.
  screen.rerender(thumbnail({ uri: 'file:///b.jpg', choice: 2 }))
  await settle()
  screen.getByText('0%')
  // The reply comes after the unmount and must still reach loadComplete, while the reply "a" of
  // the replaced picture never does.
  screen.unmount()
  sent[2]?.answer({ status: 200, text: 'b' })
  await settle()
  expect(loadComplete.mock.calls).toEqual([['b']])
})

test('a refused session leads to the login', async () => {
  const heard = jest.fn()
  const stop = onAppEvent('sessionEnded', heard)
  render(thumbnail({ uri: 'file:///a.jpg' }))
  await settle()
  sent[0]?.answer({ status: 401, text: '' })
  await settle()
  stop()
  expect(heard).toHaveBeenCalledTimes(1)
})

test('an uploaded picture shows its overlay at once; without a file nothing is sent', async () => {
  render(thumbnail({ loaded: true }))
  await settle()
  screen.getByText('Overlay')
  // This thumbnail is marked as loaded and has no uri, so no request may start.
  expect(sent).toEqual([])
})

test('many photos go a few at a time, so that the first arrive and other requests get through', async () => {
  const photos = ['a', 'b', 'c', 'd', 'e'].map(name => (
    <UploadingImage key={name} uri={name} name={name} width={9} height={9} />
  ))
  render(<>{photos}</>)
  await settle()
  // Five photos are rendered but three requests start. A failure and a success each free a place,
  // so the last two follow and the count reaches five.
  expect(sent).toHaveLength(3)
  sent[0]?.fail(new Error('The connection was lost.'))
  sent[1]?.answer({ status: 200, text: 'b' })
  await settle()
  expect(sent).toHaveLength(5)
})
