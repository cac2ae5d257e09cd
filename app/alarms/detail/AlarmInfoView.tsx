import { useCallback, useEffect, useState } from 'react'
import { ScrollView } from 'react-native'
import { useSelector } from 'react-redux'
import { selectAlarms } from '@/app/alarms/alarmListSlice'
import { AlarmType, STATUS, type AlarmInfo, type AlarmRecord } from '@/app/alarms/alarmRecords'
import { durationOf, isCommunication } from '@/app/alarms/alarmRules'
import { sameId } from '@/app/core/common/id'
import { askService } from '@/app/core/net/askService'
import { selectHierarchy } from '@/app/core/session/commonSlice'
import { privilege } from '@/app/core/session/privilege'
import { useOnlineAnswer } from '@/app/core/session/useOnlineAnswer'
import { localStr } from '@/app/core/texts/localization'
import { openNode } from '@/app/ledger/openNode'
import { openTicketForm } from '@/app/tickets/create/openTicketForm'
import { openTicketDetail } from '@/modules/abnormal-ticket/detail/openTicketDetail'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { BottomActionBar } from '@/app/ui/widgets/BottomActionBar'
import { AlarmCard } from './AlarmCard'
import { AlarmSteps } from './AlarmSteps'
import { stepsOf } from './stepRules'
import type { DeviceLink } from './deviceLinks'
import { alarmForTicket } from './alarmForTicket'
import { useResolve } from './useResolve'

export type AlarmInputs = {
  readonly alarm: AlarmRecord
  /** The alarm was resolved, or has got a ticket. */
  readonly refreshCallBack: () => void
}

const SECOND = 1000

/** While an alarm lasts, its duration goes on. */
function useNow(isRunning: boolean): number {
  const [now, setNow] = useState(() => Date.now())
  useEffect(() => {
    if (!isRunning) return
    const timer = setInterval(() => setNow(Date.now()), SECOND)
    return () => clearInterval(timer)
  }, [isRunning])
  return now
}

/** As the list holds it: its ticket is looked up a moment after the alarm itself has come. */
function useCurrent(opened: AlarmRecord): AlarmRecord {
  const kind = isCommunication(opened) ? AlarmType.tx : AlarmType.yw
  const { alarm: held } = useSelector(selectAlarms(kind))
  return held?.find(({ id }) => sameId(id, opened.id)) ?? opened
}

/** One alarm: what is wrong, what has happened since, and what to do. */
export function AlarmInfoView(props: SceneProps & AlarmInputs) {
  const { alarm: opened, refreshCallBack, ...screen } = props
  const { navigation } = screen
  const alarm = useCurrent(opened)
  const nodes = useSelector(selectHierarchy)
  const isActive = alarm.businessStatus === STATUS.active
  const now = useNow(isActive)
  const askInfo = useCallback(
    () => askService<AlarmInfo>('getAlarmInfo', { id: alarm.id }),
    [alarm.id],
  )
  const { data: info } = useOnlineAnswer(isActive ? null : askInfo)
  const leave = () => {
    navigation.pop()
    refreshCallBack()
  }
  const { isResolving, askToResolve } = useResolve(alarm, leave)

  const showDevice = ({ id }: DeviceLink) => {
    const node = nodes.find(each => sameId(each.id, id))
    if (node) return openNode(navigation, node, nodes)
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
    hasTicket === false &&
      locationName &&
      privilege.hasAuth('OMTicketFull') && {
        title: localStr('lang_alarm_action_create_ticket'),
        kind: 'primary' as const,
        onPressCallBack: createTicket,
      },
  ].filter(action => typeof action === 'object')

  return (
    <Screen {...screen} title={localStr('lang_alarm_detail')}>
      <ScrollView>
        <AlarmCard alarm={alarm} duration={durationOf(alarm, info, now)} devicePress={showDevice} />
        <AlarmSteps steps={stepsOf(alarm, info)} />
      </ScrollView>
      <BottomActionBar actions={actions} />
    </Screen>
  )
}
