import { ScrollView } from 'react-native'
import { useSelector } from 'react-redux'
import type { AlarmRecord } from '@/app/alarms/alarmRecords'
import { durationOf } from '@/app/alarms/alarmRules'
import { sameId } from '@/app/core/common/id'
import { selectHierarchy } from '@/app/core/session/commonSlice'
import { privilege } from '@/app/core/session/privilege'
import { localStr } from '@/app/core/texts/localization'
import { openLedgerNode } from '@/app/ledger/openLedgerNode'
import { openTicketForm } from '@/app/tickets/create/openTicketForm'
import { openTicketDetail } from '@/modules/abnormal-ticket/detail/openTicketDetail'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { BottomActionBar } from '@/app/ui/widgets/BottomActionBar'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { AlarmCard } from './AlarmCard'
import { AlarmSteps } from './AlarmSteps'
import { stepsOf } from './stepRules'
import type { DeviceLink } from './deviceLinks'
import { alarmForTicket } from './alarmForTicket'
import { useAlarm } from './useAlarm'
import { useResolve } from './useResolve'

export type AlarmInputs = { readonly alarm: AlarmRecord }

/** One alarm: what is wrong, what has happened since, and what to do. */
export function AlarmInfoView(props: SceneProps & AlarmInputs) {
  const { alarm: opened, ...screen } = props
  const { navigation } = screen
  const nodes = useSelector(selectHierarchy)
  const held = useAlarm(opened)
  const { alarm, info, isActive, now, isWithoutTicket, lookAgain } = held
  const leave = () => navigation.pop()
  const { isResolving, askToResolve } = useResolve(alarm, {
    onResolved: leave,
    onRefused: lookAgain,
  })

  const showDevice = ({ id }: DeviceLink) => {
    const node = nodes.find(each => sameId(each.id, id))
    if (node?.privilege) return openLedgerNode(navigation, node, nodes)
    const ok = { text: localStr('lang_alarm_time_picker_ok') }
    modalAlert.alert('', localStr('lang_alarm_alert_info'), [ok])
  }
  const createTicket = () =>
    openTicketForm(navigation, { alarm: alarmForTicket(alarm, nodes), onSaved: leave })

  const { hasTicket, ticketId, locationName } = alarm
  const actions = [
    isActive && {
      title: localStr('lang_alarm_action_relieve'),
      isBusy: isResolving,
      onPressCallBack: askToResolve,
    },
    hasTicket &&
      ticketId && {
        title: localStr('lang_alarm_action_inspect_ticket'),
        kind: 'primary' as const,
        onPressCallBack: () => openTicketDetail(navigation, { ticketId }),
      },
    isWithoutTicket &&
      !!locationName &&
      privilege.hasAuth('OMTicketFull') && {
        title: localStr('lang_alarm_action_create_ticket'),
        kind: 'primary' as const,
        onPressCallBack: createTicket,
      },
  ].filter(action => typeof action === 'object')

  return (
    <Screen {...screen} title={localStr('lang_alarm_detail')}>
      {held.hasFailed && <FailureNotice onRetry={held.retry} />}
      <ScrollView>
        <AlarmCard alarm={alarm} duration={durationOf(alarm, info, now)} devicePress={showDevice} />
        <AlarmSteps steps={stepsOf(alarm, info)} />
      </ScrollView>
      <BottomActionBar actions={actions} />
    </Screen>
  )
}
