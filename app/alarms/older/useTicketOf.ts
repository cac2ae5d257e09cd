import { useMemo } from 'react'
import type { LinkedTicket } from '@/app/alarms/alarmPages'
import type { Id } from '@/app/core/common/id'
import { askService } from '@/app/core/net/askService'
import { useOnlineAnswer } from '@/app/core/session/useOnlineAnswer'
import type { OlderAlarm } from './olderAlarm'

type Found = { readonly list?: readonly LinkedTicket[] | null }

/** The ticket that was made for an alarm; null when there is none, undefined while nobody knows. */
export function useTicketOf(alarm: OlderAlarm | undefined): Id | null | undefined {
  const { businessKey, alarmType } = alarm?.newer ?? {}
  // The older record names its ticket, the newer one has to be looked up.
  const ask = useMemo(() => {
    if (!businessKey) return null
    const owners = [{ ownerType: 2, ownerId: businessKey }]
    return () => askService<Found>('ticket/pageList', { owners, alarmType, pageNo: 1, pageSize: 1 })
  }, [businessKey, alarmType])
  const { data } = useOnlineAnswer(ask)
  if (businessKey) return data && (data.list?.[0]?.id ?? null)
  return alarm && (alarm.TicketId ?? null)
}
