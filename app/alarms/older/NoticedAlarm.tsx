import { useCallback } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { alarmForTicket, hasKnownCustomer, isInTree } from '@/app/alarms/detail/alarmForTicket'
import { AlarmType, type AlarmRecord } from '@/app/alarms/alarmRecords'
import { useHeldLoad } from '@/app/assets/detail/common/useHeldLoad'
import { TrackingService } from '@/app/core/common/TrackingService'
import { useFirstSight } from '@/app/core/common/useFirstSight'
import { modulePrivileges } from '@/app/core/session/modulePrivileges'
import { privilege } from '@/app/core/session/privilege'
import { localStr } from '@/app/core/texts/localization'
import { useHierarchy } from '@/app/ledger/tree/useHierarchy'
import { openTicketForm } from '@/app/tickets/create/openTicketForm'
import { openWorkOrder } from '@/app/tickets/detail/openWorkOrder'
import { useScreenLife } from '@/app/ui/scene/backHandler'
import type { SceneProps } from '@/app/ui/scene/scene'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { BottomActionBar } from '@/app/ui/widgets/BottomActionBar'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { openTicketDetail } from '@/modules/abnormal-ticket/detail/openTicketDetail'
import { alarmTrace } from './alarmFacts'
import { AlarmHead } from './AlarmHead'
import { AlarmPage } from './AlarmPage'
import { toAlarmRecord } from './olderAlarm'
import { loadAlarmById } from './olderRequests'
import { selectOlderAlarms } from './olderSlice'
import { openedAlarm } from './openedAlarmSlice'
import { useTicketOf } from './useTicketOf'
// Joins the store, which has a place for the user's notices.
import '@/app/alarms/notices/noticeSlice'

const may = privilege.checkModulePermission

export type NoticedAlarmInputs = {
  readonly alarmId: string
  /** The alarm has got a ticket. */
  readonly onPostingCallback: () => void
}

/** The alarm that a notice names, which may come from the older service. */
export function NoticedAlarm(props: SceneProps & NoticedAlarmInputs) {
  const { alarmId, onPostingCallback, navigation, route } = props
  useScreenLife(navigation, route.id)
  const { record: alarm, status } = openedAlarm.of(useSelector(selectOlderAlarms).alarm, alarmId)
  const reload = useHeldLoad(
    useCallback(() => loadAlarmById(alarmId), [alarmId]),
    status,
  )
  useFirstSight(alarm, seen =>
    TrackingService.onTrackEvent('App_ViewAlarmDetail', alarmTrace(seen)),
  )
  const mayView = may(modulePrivileges.QOX_TICKET_VIEW_MANAGEMENT)
  const mayEdit = may(modulePrivileges.QOX_TICKET_EDIT_MANAGEMENT)
  const linked = mayView || mayEdit ? alarm : undefined
  const { ticket, hasFailed, lookAgain } = useTicketOf(linked, alarmId)
  const record = alarm && toAlarmRecord(alarm, alarmId)
  const { nodes, status: treeStatus } = useHierarchy(held =>
    record ? isInTree(record, held) : held.length > 0,
  )
  const isOurs = record && hasKnownCustomer(record, nodes)

  const createTicket = (subject: AlarmRecord) =>
    openTicketForm(navigation, {
      alarm: alarmForTicket(subject, nodes),
      onSaved() {
        navigation.pop()
        onPostingCallback()
      },
    })
  const openTicket = (ticketId: string, isOlder: boolean) =>
    isOlder
      ? openWorkOrder(navigation, { ticketId, fromAlarm: true, onPostingCallback })
      : openTicketDetail(navigation, { ticketId })
  const mayCreate = mayEdit && alarm && alarm.AlarmType !== AlarmType.tx && ticket === null
  const actions = [
    mayView &&
      ticket && {
        title: '查看工单',
        kind: 'primary' as const,
        onPressCallBack: () => openTicket(String(ticket.id), ticket.isOlder),
      },
    isOurs &&
      mayCreate && {
        title: '创建报警工单',
        kind: 'primary' as const,
        onPressCallBack: () => createTicket(record),
      },
  ].filter(action => typeof action === 'object' && action !== null)

  return (
    <View style={styles.screen}>
      <AlarmHead alarm={alarm} onBack={() => navigation.pop()} />
      {hasFailed && <FailureNotice onRetry={lookAgain} />}
      {alarm ? <AlarmPage alarm={alarm} /> : <NoContent status={status} onRetry={reload} />}
      {mayCreate && !isOurs && treeStatus === 'ready' && (
        <PlainText style={styles.note}>{localStr('app_alarm_elsewhere')}</PlainText>
      )}
      {actions.length > 0 && <BottomActionBar actions={actions} />}
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: appTheme.vhBgLayout },
    note: {
      ...textRoles.body,
      padding: 16,
      textAlign: 'center',
      color: appTheme.vhTextSecondary,
    },
  }),
)
