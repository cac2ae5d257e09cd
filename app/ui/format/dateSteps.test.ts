import { DatetimeToJson } from './chartTimes'
import { formatDateByStep, historyDateProcess, translateDate } from './dateSteps'

/** Local time, month 3 being March. */
const at = (month: number, day: number, hour = 0, minute = 0, second = 0) =>
  new Date(2024, month - 1, day, hour, minute, second).getTime()

test.each([
  [0, at(3, 6, 10, 7), '2024-03-06 10:15'],
  [0, at(3, 6, 23, 50), '2024-03-06 24:00'],
  [6, at(3, 6, 23, 50), '2024-03-06 24:00:00'],
  [7, at(3, 6, 10, 29), '2024-03-06 10:30'],
  [1, at(3, 6, 10, 7), '2024-03-06 11:00'],
  [1, at(3, 6, 23, 30), '2024-03-06 24:00'],
  [2, at(3, 6, 23), '2024-03-06'],
  [3, at(3, 6), '2024-03'],
  [4, at(3, 6), '2024'],
  [5, at(3, 4), '2024-03-04-2024-03-10'],
  [5, at(3, 10, 12), '2024-03-04-2024-03-10'],
  [8, at(3, 6, 10), '2024-03-06 11:00'],
  [8, at(3, 6, 23), '2024-03-06 24:00'],
  [12, at(3, 6, 20), '2024-03-07 02:00'],
  [13, at(3, 6), ''],
])('a point of step %i at %i is labelled "%s"', (step, time, label) => {
  expect(formatDateByStep(time, step)).toBe(label)
})

test.each([
  [0, 2, at(3, 6, 10), at(3, 6, 9, 45)],
  [0, 1, at(3, 6, 10), at(3, 6, 9, 52, 30)],
  [2, NaN, at(3, 6, 12) + 789, at(3, 6)],
  [3, 2, at(3, 6), at(2, 5)],
  [4, 1, at(8, 31), at(2, 29)],
  [5, 1, at(3, 8, 12), at(3, 5)],
])('step %i, %i halves back', (step, count, time, earlier) => {
  expect(translateDate(time, count, step)).toBe(earlier)
})

test('a date text without a zone is in UTC', () => {
  const noon = Date.UTC(2024, 2, 6, 12)
  expect(translateDate('2024-03-06 12:30:00', undefined, 1)).toBe(noon)
  expect(translateDate('2024-03-06T20:30:00+08:00', undefined, 1)).toBe(noon)
  expect(DatetimeToJson(noon)).toBe('2024-03-06T12:00:00')
})

test('the range before lies on full hours, and its end names the day that it ends', () => {
  const day = { StartTime: at(3, 6, 0, 10), EndTime: at(3, 7) }
  expect(historyDateProcess(day, 2)).toEqual({
    start: at(3, 5),
    end: at(3, 6),
    startStr: '2024-03-05 00:00',
    endStr: '2024-03-05 24:00',
  })
  expect(historyDateProcess(day, 3).endStr).toBe('2024-02-06 24:00')
  expect(historyDateProcess(day, 1).endStr).toBe('2024-03-06 23:00')
})
