import dayjs from 'dayjs'

/** An absent or unreadable time shows nothing. */
export function timeText(time?: string | null, format = 'YYYY-MM-DD HH:mm:ss'): string {
  const moment = dayjs(time ?? null)
  return moment.isValid() ? moment.format(format) : ''
}
