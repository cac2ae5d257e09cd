/*
 * Draws a one-line section title on a coloured strip, and skips redrawing while the text stays the
 * same.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { colors } from '@/app/ui/theme/colors'
import { schemeColor } from '@/app/ui/theme/schemeColor'
import { PlainText } from './PlainText'

/**
 * A new `bkgColor` alone changes nothing on the screen; it is taken up with the next new text.
 */
type Props = { readonly text?: string; readonly bkgColor?: string }

/** A grey title on a strip above a section. It is drawn again only for another text. */
export const SectionHeaderText = memo(
  function SectionHeaderText({ text, bkgColor }: Props) {
    // An empty text leaves out the strip too, not just the title.
    if (!text) return null
    const backgroundColor = bkgColor ?? schemeColor(colors.LIST_BG, 'vhBgLayout')
    return (
      <View style={[styles.strip, { backgroundColor }]}>
        <PlainText numberOfLines={1} accessibilityRole="header" style={styles.text}>
          {text}
        </PlainText>
      </View>
    )
  },
  (before, after) => before.text === after.text,
)

const styles = StyleSheet.create({
  strip: { paddingTop: 19, paddingLeft: 16, paddingBottom: 10 },
  text: { fontSize: 14, color: colors.GRAY },
})
