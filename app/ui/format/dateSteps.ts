import dayjs, { type Dayjs } from 'dayjs'
import { TimeFormatYMD, TimeFormatYMDHM } from '@/app/core/common/commonUtils'
import { mondayOf, readTime, type TimeValue } from './chartTimes'

type Span = readonly [count: number, unit: 'minute' | 'hour' | 'day' | 'month' | 'year']

const WEEK = 5

/** How far a time moves back, by step code: by half a step, and to the step before. */
const steps: Readonly<Record<number, { readonly half: Span; readonly whole: Span }>> = {
  0: { half: [7.5, 'minute'], whole: [1, 'minute'] },
  1: { half: [30, 'minute'], whole: [1, 'hour'] },
  2: { half: [12, 'hour'], whole: [1, 'day'] },
  3: { half: [15, 'day'], whole: [1, 'month'] },
  4: { half: [6, 'month'], whole: [1, 'year'] },
  [WEEK]: { half: [4, 'day'], whole: [7, 'day'] },
  6: { half: [7.5, 'minute'], whole: [15, 'minute'] },
  7: { half: [15, 'minute'], whole: [30, 'minute'] },
  8: { half: [1, 'hour'], whole: [2, 'hour'] },
  9: { half: [2, 'hour'], whole: [4, 'hour'] },
  10: { half: [3, 'hour'], whole: [6, 'hour'] },
  11: { half: [4, 'hour'], whole: [8, 'hour'] },
  12: { half: [6, 'hour'], whole: [12, 'hour'] },
}
const STAY = { half: [0, 'day'], whole: [0, 'day'] } as const

const HOURS = `${TimeFormatYMD} HH:00`

/** An interval is named by its end; midnight belongs to the day that it ends. */
function endLabel(start: Dayjs, end: Dayjs, format: string, midnight = '24:00'): string {
  const endsDay = end.hour() === 0 && !end.isSame(start, 'day')
  return endsDay ? `${start.format(TimeFormatYMD)} ${midnight}` : end.format(format)
}

function minutesLabel(time: Dayjs, minutes: number, midnight?: string): string {
  const start = time.startOf('minute').subtract(time.minute() % minutes, 'minute')
  return endLabel(start, start.add(minutes, 'minute'), TimeFormatYMDHM, midnight)
}

/** The label of a data point in a series with that step. */
export function formatDateByStep(time: number, step: number): string {
  const at = dayjs(time)
  switch (step) {
    case 0:
      return minutesLabel(at, 15)
    case 1:
      return endLabel(at, at.add(1, 'hour'), HOURS)
    case 2:
      return at.format(TimeFormatYMD)
    case 3:
      return at.format('YYYY-MM')
    case 4:
      return at.format('YYYY')
    case WEEK: {
      const monday = mondayOf(at)
      return [monday, monday.add(6, 'day')].map(day => day.format(TimeFormatYMD)).join('-')
    }
    case 6:
      return minutesLabel(at, 15, '24:00:00')
    case 7:
      return minutesLabel(at, 30, '24:00:00')
    default: {
      const half = steps[step]?.half
      return half ? endLabel(at.subtract(...half), at.add(...half), HOURS) : ''
    }
  }
}

/** The time so many half steps earlier, in whole seconds. */
export function translateDate(
  time: TimeValue,
  count: number | null | undefined,
  step: number,
): number {
  const halves = Number.isFinite(count) ? Number(count) : 1
  const [length, unit] = (steps[step] ?? STAY).half
  const moved = readTime(time).subtract(halves * length, unit)
  // Three and a half days: four by the calendar, less twelve hours.
  return (step === WEEK ? moved.add(halves * 12, 'hour') : moved).unix() * 1000
}

type TimeRange = { readonly StartTime: TimeValue; readonly EndTime: TimeValue }

/** The range one step earlier, on full hours. */
export function historyDateProcess({ StartTime, EndTime }: TimeRange, step: number) {
  const { whole } = steps[step] ?? STAY
  const [start, end] = [StartTime, EndTime].map(time =>
    readTime(time)
      .subtract(...whole)
      .startOf('hour'),
  ) as [Dayjs, Dayjs]
  return {
    start: start.valueOf(),
    end: end.valueOf(),
    startStr: start.format(TimeFormatYMDHM),
    endStr: endLabel(end.subtract(1, 'hour'), end, TimeFormatYMDHM),
  }
}
