/*
 * Draws one task of a plan as a line with its day, a coloured dot, its state and perhaps a link.
 * The rule in linkOf decides both whether there is a link and what it says; the press hands the
 * task up, where the same TicketId decides what opens.
 */
import { StyleSheet, View } from 'react-native'
import type { MaintainTask } from '@/app/assets/data/slices/planSlice'
import { shownTime } from '@/app/ui/format/shownTime'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Button } from '@/app/ui/widgets/Button'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { linkOf } from './planRules'

type Props = {
  readonly task: MaintainTask
  /**
   * Matters only for tasks without a work order; an existing one can be opened regardless.
   */
  readonly mayCreate: boolean
  readonly onOpen: (task: MaintainTask) => void
}

/** A day of the plan, whether the work was done, and the way to its work order. */
export function TaskRow({ task, mayCreate, onOpen }: Props) {
  // A task with TicketId 5 gets 查看工单. One without gets 创建工单 if the user may create, and otherwise
  // undefined, which leaves out the button.
  const link = linkOf(task, mayCreate)
  const color = task.Finish ? appTheme.vhBrandNomarl : '#ff4d4d'
  return (
    <View style={styles.row}>
      <PlainText style={styles.text}>{shownTime(task.PlanDateTime, 'day')}</PlainText>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <PlainText style={[styles.text, styles.state]}>{task.Finish ? '已完成' : '未完成'}</PlainText>
      {link && (
        <Button
          testID={`assets.task.${task.Id}`}
          kind="quiet"
          text={link}
          style={styles.link}
          textStyle={textRoles.body}
          onClick={() => onOpen(task)}
        />
      )}
    </View>
  )
}

/**
 * The state takes the free width, which pushes the link to the right end of the row.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: { minHeight: 44, flexDirection: 'row', alignItems: 'center' },
    text: { ...textRoles.body, color: appTheme.vhTextPrimary },
    dot: { width: 6, height: 6, marginLeft: 16, marginRight: 6, borderRadius: 3 },
    state: { flex: 1 },
    // Its text ends where the card's does.
    link: { marginRight: -16 },
  }),
)
