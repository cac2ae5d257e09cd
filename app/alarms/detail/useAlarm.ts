import { useCallback, useEffect, useState } from 'react'
import { useSelector } from 'react-redux'
import { selectAlarms } from '@/app/alarms/alarmListSlice'
import { linkTickets } from '@/app/alarms/alarmPages'
import { AlarmType, STATUS, type AlarmInfo, type AlarmRecord } from '@/app/alarms/alarmRecords'
import { isCommunication } from '@/app/alarms/alarmRules'
import { useLinkedTicket } from '@/app/alarms/useLinkedTicket'
import { sameId } from '@/app/core/common/id'
import { askService } from '@/app/core/net/askService'
import { privilege } from '@/app/core/session/privilege'
import { useOnlineAnswer } from '@/app/core/session/useOnlineAnswer'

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

/** An alarm as it is now. Its list has shown it some time ago. */
export function useAlarm(opened: AlarmRecord) {
  const kind = isCommunication(opened) ? AlarmType.tx : AlarmType.yw
  const { alarm: rows } = useSelector(selectAlarms(kind))
  const held = rows?.find(({ id }) => sameId(id, opened.id)) ?? opened

  const { businessKey } = opened
  const mayLink = privilege.hasAuth('OMTicketFull')
  const lookup = useLinkedTicket(mayLink ? businessKey : undefined, kind)
  const { ticket } = lookup
  const [linked = held] =
    ticket === undefined || !businessKey
      ? []
      : linkTickets([held], ticket ? [ticket] : [], [{ ownerId: businessKey }])

  // An active alarm has no end to ask for, unless somebody says that it is over.
  const [isDoubted, setDoubted] = useState(false)
  const wasActive = held.businessStatus === STATUS.active
  const ask = useCallback(
    () => askService<AlarmInfo>('getAlarmInfo', { id: opened.id }),
    [opened.id],
  )
  const { data: info, status, reload } = useOnlineAnswer(wasActive && !isDoubted ? null : ask)
  const isActive = wasActive && !info?.resetTime
  return {
    alarm: isActive === wasActive ? linked : { ...linked, businessStatus: STATUS.resolved },
    info,
    isActive,
    now: useNow(isActive),
    /** It has no ticket, as the service says now. */
    isWithoutTicket: ticket === null,
    /** The alarm or its ticket could not be loaded. */
    hasFailed: status === 'failed' || lookup.hasFailed,
    retry() {
      if (status === 'failed') void reload()
      if (lookup.hasFailed) lookup.lookAgain()
    },
    lookAgain() {
      setDoubted(true)
      if (isDoubted) void reload()
    },
  }
}
