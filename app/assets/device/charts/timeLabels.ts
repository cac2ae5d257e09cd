import dayjs from 'dayjs'

const HOUR = 3600
const HOURS_OF_A_DAY = 24
const LABELLED = [2, 6, 10, 14, 18, 22]

/** Times are in seconds. */
export type TimeLabel = { readonly index: number; readonly text: string }

/** Names every fourth hour of the last day, where a point stands on it. */
export function timeLabels(times: readonly number[], now: number): readonly TimeLabel[] {
  const thisHour = now - (now % HOUR)
  const isLabelled = (time: number) =>
    time % HOUR === 0 &&
    time <= thisHour &&
    time > thisHour - HOURS_OF_A_DAY * HOUR &&
    LABELLED.includes(dayjs.unix(time).hour())
  return times
    .map((time, index) => ({ time, index }))
    .filter(({ time }) => isLabelled(time))
    .map(({ time, index }) => ({ index, text: dayjs.unix(time).format('HH点') }))
}
