import type { ReactNode } from 'react'
import {
  StyleSheet,
  View,
  type ImageResizeMode,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native'
import { AwaitedPicture } from './AwaitedPicture'
import { FileImageBackground } from './FileImageBackground'
import { useCachedPicture } from './useCachedPicture'

type Props = {
  /** A storage key, or a file of this phone. */
  readonly source?: { readonly uri?: string | null }
  /** Takes the place of the picture of a key until it is there. */
  readonly defaultSource?: ImageSourcePropType
  /** How `defaultSource` fills its place; the picture itself is always drawn whole. */
  readonly resizeMode?: ImageResizeMode
  readonly style?: StyleProp<ViewStyle>
  /** The picture of a key is there. Nothing is reported for a file of this phone. */
  readonly onLoad?: () => void
  readonly children?: ReactNode
}

/** A picture by its storage key, kept on this phone from the first time on. */
export function CacheableImage(props: Props) {
  const { source, defaultSource, resizeMode = 'cover', style, onLoad, children } = props
  const { address, isRefused } = useCachedPicture(source?.uri, onLoad)

  const shown = address ? { uri: address } : defaultSource
  if (shown) {
    const mode = address ? 'contain' : resizeMode
    return (
      <FileImageBackground source={shown} resizeMode={mode} style={style}>
        {children}
      </FileImageBackground>
    )
  }
  if (!source?.uri) return null
  return (
    <View style={[styles.fill, style]}>
      <View style={StyleSheet.absoluteFill}>
        <AwaitedPicture isRefused={isRefused} />
      </View>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
