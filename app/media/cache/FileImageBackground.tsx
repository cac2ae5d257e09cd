import type { ReactNode } from 'react'
import {
  ImageBackground,
  StyleSheet,
  type ImageResizeMode,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native'
import { localAddress } from '@/platform/files'

type Props = {
  readonly source: ImageSourcePropType
  readonly resizeMode?: ImageResizeMode
  readonly style?: StyleProp<ViewStyle>
  readonly children?: ReactNode
}

/** A picture that fills its place, or is whole in it, with what is drawn over it. */
export function FileImageBackground({ source, resizeMode = 'contain', style, children }: Props) {
  return (
    <ImageBackground source={drawable(source)} resizeMode={resizeMode} style={[styles.fill, style]}>
      {children}
    </ImageBackground>
  )
}

/** A bare path is not drawn, and one that was written down before may lead elsewhere by now. */
const drawable = (source: ImageSourcePropType): ImageSourcePropType =>
  typeof source === 'object' && 'uri' in source && source.uri
    ? { uri: localAddress(source.uri) }
    : source

const styles = StyleSheet.create({ fill: { flex: 1 } })
