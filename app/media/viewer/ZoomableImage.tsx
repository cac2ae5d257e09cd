import { useEffect, useImperativeHandle, useState, type Ref } from 'react'
import { Animated, Image, StyleSheet, View, type LayoutChangeEvent } from 'react-native'
import { AwaitedPicture } from '@/app/media/cache/AwaitedPicture'
import { FileImageBackground } from '@/app/media/cache/FileImageBackground'
import { useCachedPicture } from '@/app/media/cache/useCachedPicture'
import { createPictureZoom, type PictureZoom } from './pictureZoom'
import { TouchArea, type Steered } from './TouchArea'
import type { Size } from './zoomRules'

type Props = {
  /** A storage key, or a file of this phone. */
  readonly source: { readonly uri: string }
  /** One may zoom until a point of this size fills a point of the view; or else of the picture. */
  readonly contentSize?: Size
  /** The fingers move something larger, such as a pager, which passes on what is meant for this. */
  readonly isSteered?: boolean
  readonly ref?: Ref<PictureZoom>
}

const steeredBy = (zoom: PictureZoom): Steered => ({
  hold: zoom.hold,
  follow({ factor, spot, dx, dy }) {
    zoom.zoomAt(factor, spot)
    zoom.drag(dx, dy)
  },
  doubleTap: zoom.toggleAt,
  letGo: zoom.letGo,
})

/** A picture by its key or address, drawn whole, that two fingers enlarge and one moves. */
export function ZoomableImage({ source, contentSize, isSteered = false, ref }: Props) {
  const { address, isRefused } = useCachedPicture(source.uri)
  const [isTouched, setTouched] = useState(false)
  const [zoom] = useState(() => createPictureZoom(() => setTouched(true)))
  const [view, setView] = useState<Size | null>(null)
  const [picture, setPicture] = useState<(Size & { readonly address: string }) | null>(null)

  useImperativeHandle(ref, () => zoom, [zoom])
  useEffect(() => zoom.reset(), [zoom, address])

  // Its true shape tells where its edges are. Some phones decode the picture again to learn that.
  useEffect(() => {
    if (!isTouched || !address) return
    let isHere = true
    Image.getSize(
      address,
      (width, height) => isHere && setPicture({ address, width, height }),
      error => console.warn('The size of a picture is not known.', error),
    )
    return () => {
      isHere = false
    }
  }, [isTouched, address])

  const { width, height } = contentSize ?? {}
  useEffect(() => {
    const content = width && height ? { width, height } : undefined
    const shape = picture?.address === address ? picture : null
    zoom.measure(address && view ? { view, content, picture: shape } : null)
  }, [zoom, address, view, width, height, picture])

  const drawn = address ? (
    <Animated.View style={[styles.fill, zoom.style]}>
      <View style={styles.fine}>
        <FileImageBackground source={{ uri: address }} />
      </View>
    </Animated.View>
  ) : (
    <AwaitedPicture isRefused={isRefused} isRoomy />
  )
  const box = {
    testID: 'gallery.picture',
    style: styles.view,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setView(nativeEvent.layout),
  }
  if (isSteered) return <View {...box}>{drawn}</View>
  return (
    <TouchArea {...box} steered={steeredBy(zoom)}>
      {drawn}
    </TouchArea>
  )
}

const styles = StyleSheet.create({
  view: { flex: 1, overflow: 'hidden' },
  fill: { flex: 1 },
  // Phones decode a picture for the size of its view. Twice that keeps small writing legible.
  fine: {
    position: 'absolute',
    left: '-50%',
    top: '-50%',
    width: '200%',
    height: '200%',
    transform: [{ scale: 0.5 }],
  },
})
