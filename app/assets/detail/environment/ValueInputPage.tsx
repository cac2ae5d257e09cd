import { StyleSheet } from 'react-native'
import type { InfoRow } from '@/app/assets/data/infoRows'
import { readingKeyboard } from '@/app/ui/form/readingKeyboard'
import { TextField } from '@/app/ui/form/TextField'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { useLeaveQuestion } from '@/app/ui/scene/useLeaveQuestion'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Props = SceneProps & {
  readonly row: Pick<InfoRow, 'title' | 'rvalue'>
  /** As it was typed. */
  readonly text: string
  readonly onChange: (text: string) => void
  readonly isUnsaved: boolean
  readonly onSave: () => void
}

/** Takes one measured value. */
export function ValueInputPage(props: Props) {
  const { row, text, onChange, isUnsaved, onSave, ...screen } = props
  const { title, rvalue } = row
  const onBack = useLeaveQuestion(isUnsaved)
  return (
    <Screen
      {...screen}
      title={title}
      onBack={onBack}
      actions={[{ label: '完成', testID: 'assets.value.save', onPress: onSave }]}
    >
      <TextField
        testID="assets.value"
        accessibilityLabel={title}
        autoFocus
        keyboardType={readingKeyboard()}
        value={text}
        onChangeText={onChange}
      >
        <PlainText style={styles.unit}>{rvalue?.[1]}</PlainText>
      </TextField>
    </Screen>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    unit: { ...textRoles.row, marginLeft: 8, color: appTheme.vhTextSecondary },
  }),
)
