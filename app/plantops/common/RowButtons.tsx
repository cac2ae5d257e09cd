import { StyleSheet, View } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { schemeColor } from '@/app/ui/theme/schemeColor'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Button } from '@/app/ui/widgets/Button'
import { PlainText } from '@/app/ui/widgets/PlainText'

export type RowButton = {
  readonly text: string
  /** The step that ends the row's editing. */
  readonly isFilled?: boolean
  readonly onPress: () => void
}

type Props = {
  readonly buttons: readonly RowButton[]
  /** Of the light buttons' text, and of the filled ones' ground. */
  readonly color: string
}

/** What can be done with one row of a form: save it, edit it, give the change up. */
export const RowButtons = ({ buttons, color }: Props) => (
  <View style={styles.line}>
    <PlainText style={styles.label}>操作</PlainText>
    {buttons.map(({ text, isFilled, onPress }) => (
      <Button
        key={text}
        kind="secondary"
        text={text}
        onClick={onPress}
        style={[styles.button, isFilled && { borderColor: color, backgroundColor: color }]}
        textStyle={[styles.text, { color: isFilled ? appTheme.white : color }]}
      />
    ))}
  </View>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    line: { minHeight: 50, flexDirection: 'row', alignItems: 'center' },
    label: { ...textRoles.body, flex: 1, color: appTheme.vhTextSecondary },
    button: {
      width: 68,
      minHeight: 28,
      marginLeft: 10,
      paddingVertical: 0,
      paddingHorizontal: 0,
      borderColor: schemeColor('#C9D5FA', 'vhOthersGeekblueLight'),
      backgroundColor: schemeColor('#DDE5FF', 'vhOthersGeekblueBg'),
    },
    text: { fontSize: 14, lineHeight: 22, fontWeight: 'bold' },
  }),
)
