import { shownTime } from '@/app/ui/format/shownTime'
import type { AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { joined } from '@/modules/ticket-kit/texts/joined'

/** Each place once, in the order of the assets. */
export const placesOf = ({ assets }: AbnormalTicket): string =>
  [...new Set(assets?.map(({ locationName }) => locationName).filter(Boolean))].join(',')

/** From when to when, or from when and for how long. */
export function periodOf({ startTime, endTime, extensionProperties }: AbnormalTicket): string {
  const { duration } = extensionProperties ?? {}
  if (duration) {
    const unit = localStr('lang_ticket_time_unit')[Number(duration.unit) - 1] ?? ''
    const start = startTime ? shownTime(startTime, 'minute') : ''
    const length = joined(duration.value, unit)
    return `${start} ${localStr('lang_ticket_use_time')} ${length}`.trim()
  }
  if (!startTime && !endTime) return ''
  const [start, end] = [startTime, endTime].map(time => shownTime(time, 'dayOfYear'))
  return `${start} ${localStr('lang_ticket_to')} ${end}`
}
