import dayjs, { type Dayjs } from 'dayjs'
import { mondayOf } from '@/app/ui/format/chartTimes'

export type Step = 'day' | 'hours' | 'week' | 'month' | 'year'

/** The time that a history shows; it ends where the next one begins. */
export type Period = { readonly step: Step; readonly start: Dayjs }

const LENGTH = {
  day: [1, 'day'],
  hours: [3, 'hour'],
  week: [1, 'week'],
  month: [1, 'month'],
  year: [1, 'year'],
} as const

/** A meter counts energy, which is looked at over longer times than a measured value. */
export const isEnergy = (unit: string): boolean => unit.toLowerCase() === 'kwh'

export const stepsOf = (unit: string): readonly Step[] =>
  isEnergy(unit) ? ['day', 'week', 'month', 'year'] : ['day', 'hours']

/** The period of this length that the day lies in. Hours begin with the day. */
export function periodOf(step: Step, day: Dayjs): Period {
  const midnight = day.startOf('day')
  if (step === 'week') return { step, start: mondayOf(midnight) }
  return { step, start: step === 'month' || step === 'year' ? day.startOf(step) : midnight }
}

const move = ({ step, start }: Period, count: 1 | -1): Period => {
  const [length, unit] = LENGTH[step]
  return { step, start: start.add(count * length, unit) }
}
export const before = (period: Period): Period => move(period, -1)
export const after = (period: Period): Period => move(period, 1)

/** Whether what comes after it has begun. */
export const hasNext = (period: Period, now: Dayjs): boolean => !after(period).start.isAfter(now)

/** Its last second; but neighbouring hours share the value that lies between them. */
export const endOf = (period: Period): Dayjs =>
  after(period).start.subtract(period.step === 'hours' ? 0 : 1, 'second')

export function periodText(period: Period): string {
  const { step, start } = period
  const day = start.format('YYYY年MM月DD日')
  const end = endOf(period)
  switch (step) {
    case 'day':
      return day
    case 'hours':
      return `${day} ${start.format('HH:mm')}~${end.format('HH:mm')}`
    case 'week':
      return `${day}~${end.format('MM月DD日')}`
    case 'month':
      return start.format('YYYY年MM月')
    case 'year':
      return start.format('YYYY年')
  }
}

export const today = (): Period => periodOf('day', dayjs())
