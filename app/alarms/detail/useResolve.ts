import { useSelector, useStore } from 'react-redux'
import { useState } from 'react'
import type { AlarmRecord } from '@/app/alarms/alarmRecords'
import { resolveAlarm, type Resolution } from '@/app/alarms/alarmRequests'
import { emitAppEvent } from '@/app/core/common/appEvents'
import { useAppDispatch } from '@/app/core/common/store'
import { selectError, type ErrorState } from '@/app/core/session/errorSlice'
import { isConnected } from '@/app/core/session/reachability'
import { selectUser } from '@/app/core/session/userSlice'
import { localStr } from '@/app/core/texts/localization'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { toast } from '@/app/ui/dialogs/toast'

const NOTICE_SECONDS = 3.5

function resolutionOf(alarm: AlarmRecord, userName: string | undefined): Resolution {
  const reason = localStr('lang_alarm_relieve_info')
  return {
    reset_type: 1,
    uniqueid: alarm.uniqueId,
    alarmId: alarm.id,
    device_id: alarm.deviceId,
    parameter_id: alarm.parameterId,
    code: alarm.type,
    reset_time: Math.trunc(Date.now() / 1000),
    reset_value: reason,
    reset_description: reason,
    update_user: userName,
  }
}

type Endings = {
  readonly onResolved: () => void
  /** It may be over already. */
  readonly onRefused: () => void
}

/** Resolves an alarm by hand, after a question. */
export function useResolve(alarm: AlarmRecord, { onResolved, onRefused }: Endings) {
  const dispatch = useAppDispatch()
  const store = useStore<{ readonly error: ErrorState }>()
  const user = useSelector(selectUser)
  const [isResolving, setResolving] = useState(false)

  const resolve = async () => {
    setResolving(true)
    const isDone = await dispatch(resolveAlarm(resolutionOf(alarm, user?.username)))
    setResolving(false)
    // Without a network nobody knows whether it is over; the app's alert says what failed.
    if (!isDone && !isConnected()) return
    const text = localStr(isDone ? 'lang_alarm_tip1' : 'lang_alarm_tip2')
    // The service's own reason stands in that alert, and is enough.
    const hasReason = !isDone && selectError(store.getState()) !== null
    if (!hasReason) toast.showInfo(text, undefined, NOTICE_SECONDS)
    emitAppEvent('dataChanged')
    if (isDone) onResolved()
    else onRefused()
  }
  const askToResolve = () =>
    modalAlert.alert(localStr('lang_alarm_tip3'), '', [
      { text: localStr('lang_alarm_time_picker_cancel') },
      { text: localStr('lang_alarm_time_picker_resolve'), onPress: () => void resolve() },
    ])
  return { isResolving, askToResolve }
}
