/*
 * Draws a line one point high over a strip of the same height in the row colour.
 */
import { StyleSheet, View } from 'react-native'
import { amStyleProxy } from '@/app/ui/theme/appTheme'
import { colors } from '@/app/ui/theme/colors'
import { schemeColor } from '@/app/ui/theme/schemeColor'

type Props = { readonly marginWithLeft?: number }

/** A list separator; what its margin leaves free looks like the rows. */
export function SeparatorLine({ marginWithLeft = 0 }: Props) {
  return (
    <View style={styles.strip}>
      <View style={[styles.line, { marginLeft: marginWithLeft }]} />
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    strip: { height: 1, backgroundColor: schemeColor('white', 'vhBgContainer') },
    line: { height: 1, backgroundColor: schemeColor(colors.LINE, 'vhBorderSplit') },
  }),
)
