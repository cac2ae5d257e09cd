import { useCallback } from 'react'
import { StyleSheet } from 'react-native'
import { useAnswer } from '@/app/core/common/useAnswer'
import { isFileName } from '@/app/media/cache/storageKeys'
import { storedAddress } from '@/app/media/cache/storedAddress'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { AnswerView } from '@/app/ui/widgets/AnswerView'
import { fileExists, localAddress, pathIn, shownAddress } from '@/platform/files'
import { VideoPlayer } from '@/platform/VideoPlayer'
import { download } from './keptFiles'

type Props = SceneProps & {
  /** The video's file on this phone, or its address, where that is not the one of its key. */
  readonly urlVideo?: string
  /** The storage key, under which a video from the service stays on this phone. */
  readonly fileKey: string
  readonly name: string
}

async function bringVideo(url: string | undefined, key: string): Promise<string> {
  if (url && !/^https?:/i.test(url)) return shownAddress(localAddress(url))
  if (!isFileName(key)) throw new Error('This key names no file.')
  const path = pathIn('documents', key)
  if (!(await fileExists(path))) await download({ url: url || (await storedAddress(key)), path })
  return shownAddress(path)
}

/** Plays a video attachment, once it is on this phone. */
export function AttachmentVideoPlayer({ urlVideo, fileKey, name, ...screen }: Props) {
  // A download goes on when the screen is left: the video is there the next time.
  const ask = useCallback(() => bringVideo(urlVideo, fileKey), [urlVideo, fileKey])
  const video = useAnswer(ask)
  return (
    <Screen {...screen} title={name} style={video.data ? styles.dark : undefined}>
      <AnswerView {...video}>
        {address => <VideoPlayer address={address} style={styles.video} />}
      </AnswerView>
    </Screen>
  )
}

const styles = StyleSheet.create({
  dark: { backgroundColor: 'black' },
  video: { flex: 1 },
})
