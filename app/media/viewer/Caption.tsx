/*
 * Draws white text on a translucent black band. The band is positioned absolutely but names no
 * edge itself, so the caller's `style` has to say where it sits.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Props = { readonly text: string; readonly style: StyleProp<ViewStyle> }

/** Lies over the lower edge of a picture. */
export const Caption = ({ text, style }: Props) => (
  <View style={[styles.band, style]}>
    <PlainText style={styles.text}>{text}</PlainText>
  </View>
)

const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    paddingHorizontal: 10,
    paddingVertical: 5,
    backgroundColor: 'rgba(0,0,0,.6)',
  },
  text: { fontSize: 15, color: 'white' },
})
