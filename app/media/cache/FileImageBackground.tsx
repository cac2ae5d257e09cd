import type { ReactNode } from 'react'
import {
  ImageBackground,
  StyleSheet,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native'
import { localAddress } from '@/platform/files'

type Props = {
  readonly source: ImageSourcePropType
  readonly style?: StyleProp<ViewStyle>
  readonly children?: ReactNode
}

/** A whole picture, as large as its place allows, with what is drawn over it. */
export function FileImageBackground({ source, style, children }: Props) {
  return (
    <ImageBackground source={drawable(source)} resizeMode="contain" style={[styles.fill, style]}>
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
