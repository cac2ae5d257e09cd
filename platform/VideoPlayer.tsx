import { useVideoPlayer, VideoView } from 'expo-video'
import type { StyleProp, ViewStyle } from 'react-native'

export type VideoPlayerProps = {
  /** Empty while the video is still on its way. */
  readonly address: string
  readonly style?: StyleProp<ViewStyle>
}

const NO_FULL_SCREEN = { enable: false }

/** Plays a video whole in its box, with controls. */
export function VideoPlayer({ address, style }: VideoPlayerProps) {
  const player = useVideoPlayer(address || null, created => created.play())
  return (
    <VideoView
      player={player}
      contentFit="contain"
      fullscreenOptions={NO_FULL_SCREEN}
      style={style}
    />
  )
}
