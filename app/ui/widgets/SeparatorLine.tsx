import { StyleSheet, View } from 'react-native'
import { colors } from '@/app/ui/theme/colors'

type Props = { readonly marginWithLeft?: number }

/** A list separator; what its margin leaves free is white. */
export function SeparatorLine({ marginWithLeft = 0 }: Props) {
  return (
    <View style={styles.strip}>
      <View style={[styles.line, { marginLeft: marginWithLeft }]} />
    </View>
  )
}

const styles = StyleSheet.create({
  strip: { height: 1, backgroundColor: 'white' },
  line: { height: 1, backgroundColor: colors.LINE },
})
