import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import { kindOf } from '@/app/tickets/service/model/serviceTaskModel'
import { tasksOf } from '@/app/tickets/service/model/serviceRecords'
import { ignoreChange } from '@/app/tickets/service/model/ticketContent'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { useLeaveQuestion } from '@/app/ui/scene/useLeaveQuestion'
import { useSaveAndClose } from '@/app/ui/scene/useSaveAndClose'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Button } from '@/app/ui/widgets/Button'
import { Card } from '@/app/ui/widgets/Card'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { useRoomBelow } from '@/platform/edges'
import { saveServiceTasks } from './serviceTicketWork'
import { useHeldTicket } from './useServiceTicket'

/** Chooses the tasks that a ticket goes without. */
export function IgnoreTaskView({ ticketId, ...screen }: SceneProps & { readonly ticketId: Id }) {
  const dispatch = useAppDispatch()
  const roomBelow = useRoomBelow()
  const ticket = useHeldTicket(ticketId)
  // What others change meanwhile is not what the user has decided on.
  const [content] = useState(() => ticket?.Content ?? {})
  const tasks = tasksOf(content)
  const [ignored, setIgnored] = useState<ReadonlySet<string>>(
    () => new Set(tasks.filter(([, task]) => task.IsIgnored).map(([key]) => key)),
  )
  const change = ignoreChange(content, ignored)
  const leave = useLeaveQuestion(Object.keys(change).length > 0)
  const saveAndClose = useSaveAndClose()

  const toggle = (key: string) => {
    const next = new Set(ignored)
    if (!next.delete(key)) next.add(key)
    setIgnored(next)
  }
  const submit = () => {
    if (ignored.size < tasks.length)
      return void saveAndClose(() => dispatch(saveServiceTasks(ticketId, change, content)))
    modalAlert.alert('', '巡检任务不可全部忽略', [{ text: '知道了' }])
  }
  return (
    <Screen
      {...screen}
      title="忽略任务项"
      onBack={leave}
      actions={[{ label: '完成', onPress: submit, testID: 'ignore.done' }]}
    >
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom: roomBelow }}
      >
        <Card title="巡检维护任务">
          {tasks.map(([key], index) => {
            const isIgnored = ignored.has(key)
            return (
              <View key={key} style={styles.row}>
                <View style={[styles.mark, isIgnored && styles.markIgnored]}>
                  <PlainText style={styles.number}>{index + 1}</PlainText>
                </View>
                <PlainText style={[styles.title, isIgnored && styles.ignored]}>
                  {kindOf(key).title}
                </PlainText>
                <Button
                  testID={`ignore.${key}`}
                  kind="quiet"
                  text={isIgnored ? '取消忽略' : '忽略'}
                  onClick={() => toggle(key)}
                  style={styles.button}
                  textStyle={textRoles.body}
                />
              </View>
            )
          })}
        </Card>
      </ScrollView>
    </Screen>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: {
      minHeight: 56,
      flexDirection: 'row',
      alignItems: 'center',
      columnGap: 12,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: appTheme.vhBorderSplit,
    },
    mark: {
      width: 32,
      height: 32,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderRadius: 16,
      borderColor: appTheme.vhBorderBase,
    },
    markIgnored: { backgroundColor: appTheme.vhFill3 },
    number: { ...textRoles.body, color: appTheme.vhTextDisabled },
    title: { ...textRoles.row, flex: 1, color: appTheme.vhTextTitle },
    ignored: { textDecorationLine: 'line-through', color: appTheme.vhTextDisabled },
    button: { marginRight: -16 },
  }),
)
