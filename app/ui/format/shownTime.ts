import dayjs from 'dayjs'
import { TimeFormatYMD, TimeFormatYMDHM, TimeFormatYMDHMS } from '@/app/core/common/commonUtils'

const FORMATS = {
  /** For what lies within a few months. */
  dayOfYear: 'MM-DD',
  day: TimeFormatYMD,
  minute: TimeFormatYMDHM,
  second: TimeFormatYMDHMS,
}

/** A time as people read it; "-" for one that is missing or unreadable. Numbers are milliseconds. */
export function shownTime(
  time: string | number | Date | null | undefined,
  upTo: keyof typeof FORMATS,
): string {
  // Formatting what is missing would give the present time.
  const moment = dayjs(time || null)
  return moment.isValid() ? moment.format(FORMATS[upTo]) : '-'
}
