/*
 * Lets the user type one text and hands it to `onSelect` without the spaces around it. The typed
 * text is the sole state; the trimmed value derived from it decides both whether the action is
 * enabled and whether leaving is guarded.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { useHandOver } from '@/app/ui/scene/useHandOver'
import { useLeaveQuestion } from '@/app/ui/scene/useLeaveQuestion'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainTextInput } from '@/app/ui/widgets/PlainTextInput'

type Props = SceneProps & {
  readonly title?: string
  readonly hint?: string
  readonly onSelect: (text: string) => void
}

/** Takes a value that the list of choices lacks. */
export function ManualInputScreen({ title, hint, onSelect, ...screen }: Props) {
  const [text, setText] = useState('')
  // The field keeps the raw text and just the result is trimmed: " A1 " hands over "A1". Feeding
  // the trimmed value back would swallow each space typed between two words. Spaces alone count as
  // nothing entered.
  const value = text.trim()
  const handOver = useHandOver()
  const leave = useLeaveQuestion(value !== '')

  return (
    <Screen
      {...screen}
      title={title}
      onBack={leave}
      actions={[
        { label: '完成', onPress: handOver(() => onSelect(value)), isDisabled: value === '' },
      ]}
    >
      <View style={styles.box}>
        <PlainTextInput
          accessibilityLabel={title}
          style={styles.input}
          value={text}
          onChangeText={setText}
          placeholder={hint || '请输入'}
          placeholderTextColor={appTheme.vhTextDisabled}
        />
      </View>
    </Screen>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    box: { marginTop: 10, paddingHorizontal: 16, backgroundColor: appTheme.vhBgContainer },
    input: {
      minHeight: 56,
      fontSize: 17,
      color: appTheme.vhTextTitle,
    },
  }),
)
