import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import { GalleryPager, type GalleryPagerProps } from './GalleryPager'

type Props = GalleryPagerProps & {
  /** The word before the count, from the caller's own texts. */
  readonly title: string
  /** Draws the title bar of the caller's kit. */
  readonly bar: (title: string) => ReactElement
}

/** Pictures on a black screen, under a title that counts them. */
export function GalleryView({ title, bar, ...pager }: Props) {
  return (
    <View style={styles.screen}>
      {bar(`${title}(${pager.index + 1}/${pager.images.length})`)}
      <GalleryPager {...pager} />
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: 'black' } })
