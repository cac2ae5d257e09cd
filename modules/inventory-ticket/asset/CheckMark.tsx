import { StyleSheet } from 'react-native'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { checkColor } from './checkColor'
import { CHECK_LABELS } from '@/modules/inventory-ticket/texts/labels'
import { localStr } from '@/modules/inventory-ticket/texts/texts'

/** The result for a device, as if stamped on its row. */
export function CheckMark({ state }: { readonly state: number }) {
  const label = CHECK_LABELS.find(([known]) => known === state)
  if (!label) return null
  const color = checkColor(state)
  return (
    <PlainText style={[styles.mark, { color, borderColor: color }]} maxFontSizeMultiplier={1.3}>
      {localStr(label[1])}
    </PlainText>
  )
}

const styles = StyleSheet.create({
  mark: {
    ...textRoles.note,
    fontWeight: 'bold',
    paddingHorizontal: 6,
    borderWidth: 2,
    borderRadius: 4,
    transform: [{ rotate: '-12deg' }],
  },
})
