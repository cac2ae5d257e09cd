/*
 * Shows a card for each side of the protection task and opens the editor from it. The records come
 * from useServiceTask, and an edited one goes back through its change; the action in the title bar
 * then saves the task as a whole. In a read-only task both that action and the edit buttons are
 * missing.
 */
import { ScrollView } from 'react-native'
import { recordDraft } from '@/app/tickets/service/model/taskDrafts'
import { kindOf } from '@/app/tickets/service/model/serviceTaskModel'
import type { ServiceTaskInputs } from '@/app/tickets/service/task/openServiceTask'
import { useRemarks } from '@/app/tickets/service/task/useRemarks'
import { useServiceTask } from '@/app/tickets/service/task/useServiceTask'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { LoadingView } from '@/app/ui/widgets/LoadingView'
import { useRoomBelow } from '@/platform/edges'
import { openProtectionEditor } from './openProtectionEditor'
import { SettingCard } from './SettingCard'

/**
 * The field is the key of the record in the task's info and also a part of its draft's name, so
 * the two sides never share a draft.
 */
const SIDES = [
  { title: '高压出线定值巡检日志', field: 'HighVoltageConstantValueInfo', testID: 'setting.high' },
  { title: '低压进线定值巡检日志', field: 'LowVoltageConstantValueInfo', testID: 'setting.low' },
] as const

/** The task about protection: how it is set at the side of the high and of the low voltage. */
export function ServiceTaskProtectionView(props: SceneProps & ServiceTaskInputs) {
  const { ticketId, taskKey, ...screen } = props
  const task = useServiceTask({ ticketId, taskKey })
  const { ticket, info, isReadOnly, change, whenBegun } = task
  const [remark, remarkOf] = useRemarks(ticket)
  const roomBelow = useRoomBelow()
  return (
    <Screen
      {...screen}
      title={kindOf(taskKey).title}
      onBack={task.leave}
      actions={[{ label: '完成', onPress: task.save, isShown: !isReadOnly, testID: 'task.done' }]}
    >
      {task.isRead ? (
        <ScrollView contentContainerStyle={{ paddingBottom: roomBelow + 10 }}>
          {SIDES.map(({ title, field, testID }) => {
            // A side without a record may be missing or null. Both become null, for which the card
            // offers to add one and the draft's name ends in "new".
            const log = info[field] ?? null
            const isHigh = field === 'HighVoltageConstantValueInfo'
            // The draft's name contains a hash of the log, so once a side's record has changed,
            // the next edit looks under another name.
            const edit = () =>
              openProtectionEditor(screen.navigation, {
                ticketId,
                isHigh,
                log,
                draftName: recordDraft(ticketId, field, log),
                // The computed key puts the record under this side's field and leaves the other
                // side out of the change.
                onDone: record => change({ [field]: record }),
              })
            return (
              <SettingCard
                key={field}
                {...{ title, isHigh, log, remarkOf, testID }}
                onEdit={isReadOnly ? undefined : () => whenBegun(edit)}
              />
            )
          })}
        </ScrollView>
      ) : (
        <LoadingView />
      )}
      {remark}
    </Screen>
  )
}
