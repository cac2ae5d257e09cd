import { memo } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { Remark } from '@/app/tickets/detail/widgets/ticketBadges'
import { tasksOf, type ServiceTicketRecord } from '@/app/tickets/service/model/serviceRecords'
import { kindOf } from '@/app/tickets/service/model/serviceTaskModel'
import { isFilled } from '@/app/tickets/service/model/ticketContent'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Button } from '@/app/ui/widgets/Button'
import { Card } from '@/app/ui/widgets/Card'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { Badge } from '@/modules/ticket-kit/list/Badge'
import { markOf, showsRemarks, type TaskMark } from './serviceTicketRules'

type MarkProps = { readonly mark: TaskMark; readonly place: number }

const Mark = ({ mark, place }: MarkProps) => (
  <View style={[styles.mark, mark === 'done' && styles.done, mark === 'missing' && styles.missing]}>
    {mark === 'number' && <PlainText style={styles.number}>{place}</PlainText>}
    {mark === 'done' && <FontIcon type="icon_check" size={17} color={appTheme.vhBrandNomarl} />}
    {mark === 'missing' && <FontIcon type="icon_close" size={14} color={appTheme.vhErrorNormal} />}
  </View>
)

type Props = {
  readonly ticket: ServiceTicketRecord
  /** The user has tried to hand the ticket in. */
  readonly isChecked: boolean
  /** The tasks with unsaved entries. */
  readonly unsaved: ReadonlySet<string>
  /** Without it, no task can be left out. */
  readonly onIgnore?: () => void
  readonly onPressTask: (key: string) => void
}

/** The tasks of a ticket that are to be done, and how far they are. */
export const ServiceTaskList = memo(function ServiceTaskList(props: Props) {
  const { ticket, isChecked, unsaved, onIgnore, onPressTask } = props
  const tasks = tasksOf(ticket.Content).filter(([, task]) => !task.IsIgnored)
  if (tasks.length === 0) return null
  return (
    <Card
      title="巡检维护任务"
      testID="service.tasks"
      aside={
        onIgnore && (
          <Button
            testID="service.ignore"
            kind="quiet"
            text="忽略任务项"
            onClick={onIgnore}
            style={styles.ignore}
            textStyle={textRoles.body}
          />
        )
      }
    >
      {tasks.map(([key, task], index) => (
        <Pressable
          key={key}
          testID={`service.task.${key}`}
          role="button"
          style={({ pressed }) => [styles.row, pressed && styles.pressed]}
          onPress={() => onPressTask(key)}
        >
          <Mark mark={markOf(ticket.Status, isFilled(key, task), isChecked)} place={index + 1} />
          <PlainText style={styles.title}>{kindOf(key).title}</PlainText>
          {unsaved.has(key) && <Badge text="未保存" tone="warning" />}
          {showsRemarks(ticket) && task.HaveComments === true && (
            <Remark click={() => {}} disable noOffset />
          )}
          <FontIcon type="arrow_right" size={16} color={appTheme.vhTextSecondary} />
        </Pressable>
      ))}
    </Card>
  )
})

const styles = amStyleProxy(() =>
  StyleSheet.create({
    ignore: { marginVertical: -6, marginRight: -16 },
    row: {
      minHeight: 56,
      flexDirection: 'row',
      alignItems: 'center',
      columnGap: 12,
      paddingVertical: 8,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: appTheme.vhBorderSplit,
    },
    pressed: { opacity: 0.6 },
    title: { ...textRoles.row, flex: 1, color: appTheme.vhTextTitle },
    mark: {
      width: 32,
      height: 32,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderRadius: 16,
      borderColor: appTheme.vhBorderBase,
    },
    done: { borderColor: appTheme.vhBrandNomarl },
    missing: { borderColor: appTheme.vhErrorNormal },
    number: { ...textRoles.body, color: appTheme.vhTextDisabled },
  }),
)
