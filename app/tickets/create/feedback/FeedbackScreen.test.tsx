/*
 * Follows one feedback from the empty form to the closed scene, with uploads and replies held back
 * until the test lets them go. Sending is tried four times: with nothing entered, with photos
 * under way, with a save that fails and with one that succeeds. Fake timers hold the delay before
 * the scene closes.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { selectError } from '@/app/core/session/errorSlice'
import { getUri } from '@/app/media/cache/pictureUri'
import { addFeedbackPictures, saveFeedback } from '@/app/media/feedback/feedbackActions'
import { selectFeedback } from '@/app/media/feedback/feedbackSlice'
import { uploadForm, type UploadReply } from '@/platform/upload'
import { FeedbackScreen } from './FeedbackScreen'

jest.mock('@/platform/upload')

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('a feedback waits for its photos, and stays open until it has arrived', async () => {
  // Each upload leaves its resolver here, so the test decides when the photos have arrived.
  const uploads: ((reply: UploadReply) => void)[] = []
  jest
    .mocked(uploadForm)
    .mockImplementation(() => new Promise(resolve => void uploads.push(resolve)))
  const { store, scene, answer, fail, waiting } = renderWithStore(props => (
    <FeedbackScreen {...props} />
  ))
  const send = () => fireEvent.press(screen.getByTestId('feedback.send'))

  send()
  fireEvent.press(screen.getByText('Done'))
  fireEvent.changeText(screen.getByTestId('feedback.text'), 'More light')
  const images = [{ uri: 'file:///a.jpg' }, { uri: 'file:///b.jpg' }]
  await act(async () => void store.dispatch(addFeedbackPictures(5, images)))
  send()
  // This second alert is about the photos under way; the save must not have been requested yet.
  fireEvent.press(screen.getByText('Done'))
  expect(waiting()).toEqual([])

  await act(async () => uploads.forEach(arrive => arrive({ status: 200, text: '{}' })))
  const keys = selectFeedback(store.getState()).Pictures.map(({ PictureId }) => PictureId)
  // The 0 and 1 at the end keep the keys apart even if the digits before them are equal.
  expect(keys.join()).toMatch(/^image-feedback-log-0-5-\d+-0,image-feedback-log-0-5-\d+-1$/)
  const call = saveFeedback({
    ContactInfo: '',
    Content: 'More light',
    PictureURLs: keys.map(getUri),
  })
  send()
  expect(waiting()).toEqual([call.url])
  await act(async () => fail(call))
  expect(scene.showSpinner).not.toHaveBeenCalledWith('success')
  expect(selectError(store.getState())).toBe('Could not save')
  expect(selectFeedback(store.getState())).toMatchObject({
    Content: 'More light',
    Pictures: [{}, {}],
  })

  // Text and photos have survived the failure, so the same call goes out again without a new
  // upload.
  send()
  await act(async () => answer(call, true))
  expect(scene.showSpinner).toHaveBeenLastCalledWith('success')
  // Runs the timer that pops the scene after the thanks.
  act(() => void jest.runOnlyPendingTimers())
  expect(scene.navigation.pop).toHaveBeenCalledTimes(1)
})
