import { useState } from 'react'
import { StyleSheet } from 'react-native'
import type { InfoRow } from '@/app/assets/data/infoRows'
import { TextField } from '@/app/ui/form/TextField'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { useLeaveQuestion } from '@/app/ui/scene/useLeaveQuestion'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Props = SceneProps & {
  readonly row: Pick<InfoRow, 'title' | 'rvalue'>
  /** Gets the text as it was typed. */
  readonly onSave: (text: string) => void
}

/** Takes one measured value. */
export function ValueInputPage({ row: { title, rvalue }, onSave, ...screen }: Props) {
  const [before, unit] = rvalue ?? [null, '']
  const [text, setText] = useState(before ?? '')
  const onBack = useLeaveQuestion(text !== (before ?? ''))
  return (
    <Screen
      {...screen}
      title={title}
      onBack={onBack}
      actions={[{ label: '完成', testID: 'assets.value.save', onPress: () => onSave(text) }]}
    >
      <TextField
        testID="assets.value"
        accessibilityLabel={title}
        autoFocus
        keyboardType="numbers-and-punctuation"
        value={text}
        onChangeText={setText}
      >
        <PlainText style={styles.unit}>{unit}</PlainText>
      </TextField>
    </Screen>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    unit: { ...textRoles.row, marginLeft: 8, color: appTheme.vhTextSecondary },
  }),
)
