/*
 * Draws the icon and the word for a status code, both in the colour that statusBadge chose. The
 * code goes there unchecked, as that function copes with text and missing values.
 */
import { StyleSheet, View } from 'react-native'
import type { Entered } from '@/app/assets/data/nodeRecords'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { statusBadge } from './statusBadge'

/** Says how a part of a breaker is; nothing where nobody knows. */
export function StatusMark({ code }: { readonly code?: Entered }) {
  const badge = statusBadge(code)
  // Codes other than 0, 1 and 2 end here, so a row keeps its label and shows no mark.
  if (!badge) return null
  return (
    <View style={styles.mark}>
      <FontIcon type={badge.icon} size={16} color={badge.color} />
      <PlainText style={[textRoles.body, { color: badge.color }]}>{badge.text}</PlainText>
    </View>
  )
}

const styles = StyleSheet.create({
  mark: { flexDirection: 'row', alignItems: 'center', columnGap: 6 },
})
