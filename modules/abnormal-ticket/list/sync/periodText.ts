/*
 * Turns a ticket's start and end into one short text.
 */
import dayjs from 'dayjs'
import type { AbnormalTicket } from '@/modules/abnormal-ticket/records/records'

const hasTime = (time: dayjs.Dayjs) => time.hour() > 0 || time.minute() > 0

/** When the ticket is to be done: days alone where it lasts whole days. */
export function periodText({ startTime, endTime }: AbnormalTicket): string {
  const [start, end] = [startTime, endTime].map(time => (time ? dayjs(time) : undefined))
  if (!start?.isValid() || !end?.isValid()) return ''
  const isWholeDays = start.format('HH:mm') === '00:00' && end.format('HH:mm') === '23:59'
  // From 00:00 to 23:59 counts as whole days, as does midnight at both ends: "05-01 / 05-03". With
  // 08:00 to 17:30 on one day, the date appears once: "05-01 08:00 / 17:30".
  if (isWholeDays || !(hasTime(start) || hasTime(end))) {
    return `${start.format('MM-DD')} / ${end.format('MM-DD')}`
  }
  const isOneDay = start.isSame(end, 'day')
  return `${start.format('MM-DD HH:mm')} / ${end.format(isOneDay ? 'HH:mm' : 'MM-DD HH:mm')}`
}
