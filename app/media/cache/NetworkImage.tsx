import { memo, type ReactNode } from 'react'
import {
  ImageBackground,
  StyleSheet,
  View,
  type ImageResizeMode,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native'
import { ZoomableImage } from '@/app/media/viewer/ZoomableImage'
import { AwaitedPicture } from './AwaitedPicture'
import { FileImageBackground } from './FileImageBackground'
import { useCachedPicture } from './useCachedPicture'

type Props = {
  /** A storage key, or a file of this phone. */
  readonly name?: string | null
  readonly width?: number
  readonly height?: number
  readonly style?: StyleProp<ViewStyle>
  /** Takes the place of the picture of a key until it is there. */
  readonly defaultSource?: ImageSourcePropType
  /** How `defaultSource` fills the box; the picture itself is always drawn whole. */
  readonly resizeMode?: ImageResizeMode
  /** False keeps the place, and neither loads nor draws the picture. */
  readonly render?: boolean
  /** Two fingers enlarge the picture, which then takes all the space it is given. */
  readonly zoomAble?: boolean
  readonly children?: ReactNode
}

/** One may look so much closer than the picture's box shows it. */
const CLOSEST = 10

/** A picture in a box of a given size, or one to look at closely. */
export const NetworkImage = memo(function NetworkImage(props: Props) {
  const { name, width, height, style, defaultSource, resizeMode = 'cover', children } = props
  const { render = true, zoomAble = false } = props
  const { address, isRefused } = useCachedPicture(render && !zoomAble ? name : null)

  if (render && zoomAble && name) {
    const size = width && height ? { width: CLOSEST * width, height: CLOSEST * height } : undefined
    return <ZoomableImage source={{ uri: name }} contentSize={size} />
  }

  function content() {
    if (address) {
      return (
        <FileImageBackground source={{ uri: address }} style={styles.layer}>
          {children}
        </FileImageBackground>
      )
    }
    if (!defaultSource) return name ? <AwaitedPicture isRefused={isRefused} /> : null
    return (
      <ImageBackground source={defaultSource} resizeMode={resizeMode} style={styles.layer}>
        {children}
      </ImageBackground>
    )
  }
  return <View style={[styles.box, style, { width, height }]}>{render && content()}</View>
})

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  layer: StyleSheet.absoluteFill,
})
