import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { useAppDispatch } from '@/app/core/common/store'
import { changeTicketForm } from '@/app/tickets/data/actions/formActions'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { useHandOver } from '@/app/ui/scene/useHandOver'
import { useLeaveQuestion } from '@/app/ui/scene/useLeaveQuestion'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainTextInput } from '@/app/ui/widgets/PlainTextInput'
import { KeyboardScrollView } from '@/platform/keyboardScrollView'

export type TaskTextInputs = { readonly content: string }

/** The task of the work order that is in the form, on a page of its own. */
export function TaskTextEditor({ content, ...screen }: SceneProps & TaskTextInputs) {
  const dispatch = useAppDispatch()
  const [text, setText] = useState(content)
  const leave = useLeaveQuestion(text !== content)
  const save = useHandOver()(() => dispatch(changeTicketForm({ content: text })))
  return (
    <Screen
      {...screen}
      title="任务描述"
      onBack={leave}
      actions={[{ label: '完成', onPress: save }]}
    >
      <KeyboardScrollView contentContainerStyle={styles.page}>
        <PlainTextInput
          accessibilityLabel="任务描述"
          multiline
          autoFocus={content === ''}
          value={text}
          onChangeText={setText}
          placeholder="输入创建工单任务描述"
          placeholderTextColor={appTheme.vhTextDisabled}
          style={styles.text}
        />
      </KeyboardScrollView>
    </Screen>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    page: { flexGrow: 1 },
    text: {
      ...textRoles.body,
      flex: 1,
      padding: 16,
      textAlignVertical: 'top',
      color: appTheme.vhTextTitle,
    },
  }),
)
