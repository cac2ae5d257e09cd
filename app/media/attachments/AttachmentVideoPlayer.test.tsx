/*
 * Follows a video from a failed download to the retry and then to a second visit, checking the
 * address that the player receives. The player is replaced by an empty component, so no video is
 * really played.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { testNavigation } from '@/app/ui/scene/testScene'
import { downloadFile, pathIn } from '@/platform/files'
import { VideoPlayer } from '@/platform/VideoPlayer'
import { AttachmentVideoPlayer } from './AttachmentVideoPlayer'

jest.mock('@/platform/VideoPlayer', () => ({ VideoPlayer: () => null }))

const settle = () => act(() => new Promise(resolve => setTimeout(resolve)))

async function play(urlVideo: string) {
  render(
    <AttachmentVideoPlayer
      navigation={testNavigation()}
      route={{ id: 'play_attachment_video' }}
      urlVideo={urlVideo}
      fileKey="trip.mp4"
      name="Trip.mp4"
    />,
  )
  await settle()
}
/**
 * Undefined while no player is rendered, which is how the test sees that the download failed.
 */
const playing = () => screen.UNSAFE_queryByType(VideoPlayer)?.props.address

test('a video that did not load is tried again, and then stays on this phone', async () => {
  jest.mocked(downloadFile).mockResolvedValueOnce(404)
  await play('https://cloud.example/trip.mp4')
  expect(playing()).toBeUndefined()
  fireEvent.press(screen.getByText('Retry'))
  await settle()
  expect(playing()).toBe(pathIn('documents', 'trip.mp4'))

  await play('https://cloud.example/trip.mp4')
  expect(playing()).toBe(pathIn('documents', 'trip.mp4'))
  // An address that isn't http is played as it is, so the count stays at two: the 404 and its
  // retry.
  await play('ph://ED7AC36B/L0/001')
  expect(playing()).toBe('ph://ED7AC36B/L0/001')
  expect(downloadFile).toHaveBeenCalledTimes(2)
})
