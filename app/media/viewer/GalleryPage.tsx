/*
 * Draws one page of the pager: a zoomable picture with its caption on top. The page spans its
 * parent's height, while `style` supplies the left edge and the width. The picture takes no
 * touches itself (`isSteered`); the pager moves it through `zoomRef`.
 */
import type { Ref } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { useEdges } from '@/platform/edges'
import { Caption } from './Caption'
import type { PictureZoom } from './pictureZoom'
import { ZoomableImage } from './ZoomableImage'
import type { Size } from './zoomRules'

type Props = {
  readonly image: string
  readonly text?: string | null
  readonly contentSize: Size
  readonly zoomRef: Ref<PictureZoom>
  readonly style: StyleProp<ViewStyle>
}

const MARGIN = 16

export function GalleryPage({ image, text, contentSize, zoomRef, style }: Props) {
  // The caption keeps at least `MARGIN` below it: a `bottom` of 34 gives 34, one of 0 gives 16.
  const { bottom } = useEdges()
  return (
    <View style={[styles.page, style]}>
      {!!image && (
        <ZoomableImage source={{ uri: image }} contentSize={contentSize} isSteered ref={zoomRef} />
      )}
      {!!text && (
        <Caption text={text} style={[styles.caption, { bottom: Math.max(MARGIN, bottom) }]} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { position: 'absolute', top: 0, bottom: 0 },
  caption: { left: MARGIN, right: MARGIN },
})
