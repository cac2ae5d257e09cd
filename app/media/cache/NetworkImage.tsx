import { memo, type ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { ZoomableImage } from '@/app/media/viewer/ZoomableImage'
import { CacheableImage } from './CacheableImage'

type Props = Omit<ComponentProps<typeof CacheableImage>, 'source' | 'onLoad'> & {
  /** A storage key, or a file of this phone. */
  readonly name?: string | null
  readonly width?: number
  readonly height?: number
  /** False keeps the place, and neither loads nor draws the picture. */
  readonly render?: boolean
  /** Two fingers enlarge the picture, which then takes all the space it is given. */
  readonly zoomAble?: boolean
}

/** One may look so much closer than the picture's box shows it. */
const CLOSEST = 10

/** A picture in a box of a given size, or one to look at closely. */
export const NetworkImage = memo(function NetworkImage(props: Props) {
  const { name, width, height, style, render = true, zoomAble = false, ...picture } = props

  if (render && zoomAble && name) {
    const size = width && height ? { width: CLOSEST * width, height: CLOSEST * height } : undefined
    return <ZoomableImage source={{ uri: name }} contentSize={size} />
  }
  return (
    <View style={[styles.box, style, { width, height }]}>
      {render && <CacheableImage {...picture} source={{ uri: name }} style={styles.layer} />}
    </View>
  )
})

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  layer: StyleSheet.absoluteFill,
})
