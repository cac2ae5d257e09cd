import dayjs from 'dayjs'
import type { EditedTicket, TimeEstimate } from '@/app/tickets/data/formRecords'

type Unit = TimeEstimate['unit']
/** As it is typed. */
export type EstimateText = { readonly text: string; readonly unit: Unit }

const HOUR = 3_600_000
const LENGTH = { '1': HOUR, '2': 24 * HOUR }
/** Times are sent with four digits for the year. */
const LAST_YEAR = 9999

export function estimateOf(ticket?: EditedTicket): EstimateText {
  const { unit, value = '' } = ticket?.extensionProperties?.duration ?? {}
  return { text: String(value), unit: unit === '2' ? '2' : '1' }
}

/** The estimate as a number, and when the work should be done; nothing when it is none. */
export function readEstimate({ text, unit }: EstimateText, startTime: string) {
  const value = Number(text)
  const end = dayjs(dayjs(startTime).valueOf() + value * LENGTH[unit])
  if (!(value >= 0) || !end.isValid() || end.year() > LAST_YEAR) return undefined
  const duration: TimeEstimate = { unit, value }
  return { duration, endTime: end.format('YYYY-MM-DD HH:mm:00') }
}
