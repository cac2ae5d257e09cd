import { useLinkedTicket } from '@/app/alarms/useLinkedTicket'
import type { Id } from '@/app/core/common/id'
import type { OlderAlarm } from './olderAlarm'

/** The ticket that was made for an alarm; null when there is none, undefined while nobody knows. */
export function useTicketOf(alarm: OlderAlarm | undefined): Id | null | undefined {
  const { businessKey, alarmType } = alarm?.newer ?? {}
  // The older record names its ticket, the newer one has to be looked up.
  const linked = useLinkedTicket(businessKey, alarmType)
  if (businessKey) return linked && linked.id
  return alarm && (alarm.TicketId ?? null)
}
