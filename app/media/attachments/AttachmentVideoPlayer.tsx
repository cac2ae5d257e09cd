import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { isFileName } from '@/app/media/cache/storageKeys'
import { storedAddress } from '@/app/media/cache/storedAddress'
import { localStr } from '@/app/core/texts/localization'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { LoadingView } from '@/app/ui/widgets/LoadingView'
import { NoticePage } from '@/app/ui/widgets/NoticePage'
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

type Video = { readonly address?: string; readonly hasFailed?: boolean }

/** Plays a video attachment, once it is on this phone. */
export function AttachmentVideoPlayer({ urlVideo, fileKey, name, ...screen }: Props) {
  const [video, setVideo] = useState<Video>({})
  const [attempt, setAttempt] = useState(0)
  useEffect(() => {
    // A download goes on when the screen is left: the video is there the next time.
    bringVideo(urlVideo, fileKey).then(
      address => setVideo({ address }),
      error => {
        console.warn('A video did not load.', fileKey, error)
        setVideo({ hasFailed: true })
      },
    )
  }, [urlVideo, fileKey, attempt])

  function retry() {
    setVideo({})
    setAttempt(attempt + 1)
  }
  function content() {
    if (video.address) return <VideoPlayer address={video.address} style={styles.video} />
    if (!video.hasFailed) return <LoadingView />
    const action = { text: localStr('app_retry'), onPress: retry, testID: 'attachments.video.retry' }
    return <NoticePage text={localStr('app_load_failed')} action={action} />
  }
  return (
    <Screen {...screen} title={name} style={styles.screen}>
      {content()}
    </Screen>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: 'black' },
  video: { flex: 1 },
})
