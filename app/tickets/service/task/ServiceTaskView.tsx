/*
 * Shows one task of a ticket as a card of maintenance answers and a card of inspection logs. What
 * is shown and who may change it come from useServiceTask, and edits go back through its change
 * function as a patch with just the field concerned. Logs are written in a separate editor, which
 * returns the finished log through onDone. Edits rest in a kept draft until the user presses the
 * action in the title bar or answers the question on leaving.
 */
import { Pressable, ScrollView, StyleSheet } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { ask } from '@/app/tickets/detail/actions/sayTexts'
import { openServiceLogEditor } from '@/app/tickets/service/log/openServiceLogEditor'
import type { InspectionLog } from '@/app/tickets/service/model/serviceRecords'
import { recordDraft } from '@/app/tickets/service/model/taskDrafts'
import { kindOf } from '@/app/tickets/service/model/serviceTaskModel'
import { useMenu } from '@/app/ui/dialogs/useMenu'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { appTheme } from '@/app/ui/theme/appTheme'
import { Card } from '@/app/ui/widgets/Card'
import { EmptyView } from '@/app/ui/widgets/EmptyView'
import { LoadingView } from '@/app/ui/widgets/LoadingView'
import { useRoomBelow } from '@/platform/edges'
import { InspectionLogItem } from './InspectionLogItem'
import { MaintenanceCard } from './MaintenanceCard'
import type { ServiceTaskInputs } from './openServiceTask'
import { useRemarks } from './useRemarks'
import { useServiceTask } from './useServiceTask'

/** One task of a logbook ticket: how the equipment is maintained, and what was found. */
export function ServiceTaskView({ ticketId, taskKey, ...screen }: SceneProps & ServiceTaskInputs) {
  const { navigation } = screen
  const task = useServiceTask({ ticketId, taskKey })
  const { ticket, info, isReadOnly, change, whenBegun } = task
  // The sheet and the menu are both drawn at the end of the screen. Without them a press on a mark
  // or on a log's menu button would change state and show nothing.
  const [remark, remarkOf] = useRemarks(ticket)
  const [menu, openMenu] = useMenu()
  const roomBelow = useRoomBelow()
  const kind = kindOf(taskKey)
  // Either part may be absent, and then its card is left out. An empty list of logs is different:
  // its card appears with the empty text, and with the add button if the ticket may be changed.
  const { MaintenanceInfo: answers, InspectionInfoList: logs } = info

  /** Behind the last one, a new log is written. */
  const edit = (place: number) =>
    openServiceLogEditor(navigation, {
      ticketId,
      assetId: ticket.AssetId,
      taskType: kind.subTitle,
      log: logs?.[place],
      draftName: recordDraft(ticketId, taskKey, logs?.[place]),
      // The log goes back to the place it was opened from. For a new one the place is logs.length,
      // which puts it at the end.
      onDone: log => change({ InspectionInfoList: withLog(logs ?? [], place, log) }),
    })
  // Logs are told apart by their place alone. Removing place 1 of A, B, C leaves A, C, and C then
  // answers to place 1.
  const remove = (place: number) =>
    ask('删除该条巡检日志？', '取消', '删除', () =>
      change({ InspectionInfoList: logs?.filter((_, index) => index !== place) }),
    )
  // The check stands before the menu, so edit and remove need none of their own. On a ticket not
  // yet started the user is asked to begin it, and the menu does not open by itself afterwards: it
  // takes another tap.
  const openLogMenu = (place: number) =>
    whenBegun(() =>
      openMenu([
        { title: '编辑', onPress: () => edit(place) },
        { title: '删除', onPress: () => remove(place) },
      ]),
    )

  // Until the kept draft has been read there is only the loading view, so nothing can be entered
  // too early. For a read-only ticket the handlers are left undefined, which turns the answers
  // into plain text and takes the menu from the logs.
  return (
    <Screen
      {...screen}
      title={kind.title}
      onBack={task.leave}
      actions={[{ label: '完成', onPress: task.save, isShown: !isReadOnly, testID: 'task.done' }]}
    >
      {task.isRead ? (
        <ScrollView contentContainerStyle={{ paddingBottom: roomBelow + 10 }}>
          {kind.subTasks && answers && (
            <MaintenanceCard
              kind={kind}
              answers={answers}
              onChange={
                isReadOnly
                  ? undefined
                  : MaintenanceInfo => whenBegun(() => change({ MaintenanceInfo }))
              }
            />
          )}
          {logs && (
            <Card
              title="巡检日志"
              testID="task.logs"
              aside={
                !isReadOnly && (
                  <Pressable
                    testID="task.addLog"
                    role="button"
                    aria-label={localStr('app_add')}
                    hitSlop={12}
                    onPress={() => whenBegun(() => edit(logs.length))}
                  >
                    <FontIcon type="icon_circle_add" size={20} color={appTheme.vhBrandNomarl} />
                  </Pressable>
                )
              }
            >
              {logs.map((log, place) => (
                <InspectionLogItem
                  key={place}
                  log={log}
                  place={place}
                  remarkOf={remarkOf}
                  onMore={isReadOnly ? undefined : () => openLogMenu(place)}
                />
              ))}
              {logs.length === 0 && <EmptyView emptyText="暂无巡检日志" style={styles.empty} />}
            </Card>
          )}
        </ScrollView>
      ) : (
        <LoadingView />
      )}
      {menu}
      {remark}
    </Screen>
  )
}

/**
 * Puts a log at a place in a new array. With three logs, place 1 replaces the second, while place
 * 3 keeps all three and adds a fourth, since the slice behind it is empty. The old array must stay
 * untouched, because the draft is compared with the task it began from.
 */
const withLog = (logs: readonly InspectionLog[], place: number, log: InspectionLog) => [
  ...logs.slice(0, place),
  log,
  ...logs.slice(place + 1),
]

const styles = StyleSheet.create({ empty: { paddingVertical: 32 } })
