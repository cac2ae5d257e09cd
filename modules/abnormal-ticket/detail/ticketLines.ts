import type { AbnormalTicket } from '@/modules/abnormal-ticket/records/records'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { joined } from '@/modules/ticket-kit/texts/joined'
import { timeText } from '@/modules/ticket-kit/texts/timeText'

/** Each place once, in the order of the assets. */
export const placesOf = ({ assets }: AbnormalTicket): string =>
  [...new Set(assets?.map(({ locationName }) => locationName).filter(Boolean))].join(',')

/** From when to when, or from when and for how long. */
export function periodOf({ startTime, endTime, extensionProperties }: AbnormalTicket): string {
  const { duration } = extensionProperties ?? {}
  if (duration) {
    const unit = localStr('lang_ticket_time_unit')[Number(duration.unit) - 1] ?? ''
    const start = timeText(startTime, 'YYYY-MM-DD HH:mm')
    const length = joined(duration.value, unit)
    return `${start} ${localStr('lang_ticket_use_time')} ${length}`.trim()
  }
  const [start, end] = [startTime, endTime].map(time => timeText(time, 'MM-DD'))
  return start || end ? `${start} ${localStr('lang_ticket_to')} ${end}`.trim() : ''
}
