import { StyleSheet, View } from 'react-native'
import type { VideoPlayerProps } from './VideoPlayer'

export type { VideoPlayerProps }

const FILL = { width: '100%', height: '100%', objectFit: 'contain' } as const

/** Plays a video whole in its box, with controls. */
export function VideoPlayer({ address, style }: VideoPlayerProps) {
  return (
    <View style={StyleSheet.compose(styles.box, style)}>
      <video
        controls
        autoPlay
        playsInline
        controlsList="nofullscreen noremoteplayback"
        src={address || undefined}
        style={FILL}
      />
    </View>
  )
}

const styles = StyleSheet.create({ box: { overflow: 'hidden' } })
