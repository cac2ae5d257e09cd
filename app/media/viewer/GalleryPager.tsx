import { Animated, StyleSheet } from 'react-native'
import { localFormatStr, localStr } from '@/app/core/texts/localization'
import { GalleryPage } from './GalleryPage'
import { pageKeys } from './pagerRules'
import { TouchArea } from './TouchArea'
import { usePager } from './usePager'
import type { Size } from './zoomRules'

export type GalleryPagerProps = {
  /** Storage keys or local addresses. */
  readonly images: readonly string[]
  /** The captions of the pages. */
  readonly texts: readonly (string | null | undefined)[]
  readonly index: number
  readonly onPageChanged: (page: number) => void
  readonly color?: string
  /** One may zoom until a point of this size fills a point of the screen. */
  readonly contentSize?: Size
}

const CONTENT: Size = { width: 10_240, height: 7_680 }
const ACTIONS = [{ name: 'increment' }, { name: 'decrement' }]

/** Pictures side by side. One that is enlarged moves first; the pages go on where it ends. */
export function GalleryPager(props: GalleryPagerProps) {
  const { images, texts, index, onPageChanged, color = 'black', contentSize = CONTENT } = props
  const keys = pageKeys(images)
  const pager = usePager({ keys, index, onPageChanged })

  // A swipe shows the page beside this one, so that is there already. The others are not.
  const near = (page: number) => Math.abs(page - index) <= 1
  return (
    <TouchArea
      steered={pager.steered}
      testID="gallery.pager"
      onLayout={({ nativeEvent }) => pager.resize(nativeEvent.layout.width)}
      accessible
      role={images.length > 1 ? 'slider' : 'img'}
      aria-label={texts[index] || localStr('lang_image_picker_title')}
      aria-valuetext={localFormatStr('app_place_of', index + 1, images.length)}
      accessibilityActions={ACTIONS}
      onAccessibilityAction={({ nativeEvent }) =>
        pager.turn(nativeEvent.actionName === 'increment' ? 1 : -1)
      }
      style={[styles.view, { backgroundColor: color }]}
    >
      <Animated.View style={[styles.row, pager.rowStyle]}>
        {images.map(
          (image, page) =>
            near(page) && (
              <GalleryPage
                key={keys[page]}
                image={image}
                text={texts[page]}
                contentSize={contentSize}
                zoomRef={zoom => pager.register(keys[page]!, zoom)}
                style={{ left: pager.placeOf(page), width: pager.width, backgroundColor: color }}
              />
            ),
        )}
      </Animated.View>
    </TouchArea>
  )
}

const styles = StyleSheet.create({
  view: { flex: 1, overflow: 'hidden' },
  // It moves out of the view with its first page, and the others reach out of it.
  row: { flex: 1 },
})
