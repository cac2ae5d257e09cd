import { AlarmType } from '@/app/alarms/alarmRecords'
import { useLinkedTicket, type TicketLookup } from '@/app/alarms/useLinkedTicket'
import type { Id } from '@/app/core/common/id'
import type { OlderAlarm } from './olderAlarm'

type TicketOfAlarm = {
  readonly id: Id
  /** The ticket is one of the older service. */
  readonly isOlder: boolean
}

/** The ticket that was made for an alarm. */
export function useTicketOf(
  alarm: OlderAlarm | undefined,
  alarmId: string,
): TicketLookup<TicketOfAlarm> {
  const { newer, TicketId: id } = alarm ?? {}
  // Only records of older alarms name their work order. All others have to be looked up.
  const key = newer ? newer.businessKey : alarm && !id ? alarmId : undefined
  const lookup = useLinkedTicket(key, newer ? newer.alarmType : AlarmType.yw)
  const { ticket: linked } = lookup
  const found = linked && { id: linked.id, isOlder: false }
  const known = alarm && (id ? { id, isOlder: !newer } : null)
  return { ...lookup, ticket: key ? found : known }
}
