import dayjs from 'dayjs'
import { after, before, endOf, hasNext, periodOf, periodText, type Step } from './period'

test.each<[Step, string, string, string, string]>([
  ['day', '2024-03-01 10:00', '2024年02月29日', '2024年03月01日', '2024-03-01 23:59:59'],
  [
    'hours',
    '2024-01-10 10:00',
    '2024年01月09日 21:00~00:00',
    '2024年01月10日 00:00~03:00',
    '2024-01-10 03:00:00',
  ],
  [
    'week',
    '2024-01-14 10:00',
    '2024年01月01日~01月07日',
    '2024年01月08日~01月14日',
    '2024-01-14 23:59:59',
  ],
  ['month', '2023-02-28 10:00', '2023年01月', '2023年02月', '2023-02-28 23:59:59'],
  ['year', '2024-12-31 10:00', '2023年', '2024年', '2024-12-31 23:59:59'],
])('a period of the step "%s" that holds %s', (step, day, former, text, end) => {
  const period = periodOf(step, dayjs(day))
  expect(periodText(period)).toBe(text)
  expect(periodText(before(period))).toBe(former)
  expect(periodText(after(before(period)))).toBe(text)
  expect(endOf(period).format('YYYY-MM-DD HH:mm:ss')).toBe(end)
})

test.each([
  ['still runs', '2024-01-10 23:59:59', false],
  ['is over', '2024-01-11 00:00:00', true],
])('nothing leads into the future: a day that %s', (_, now, isOffered) => {
  expect(hasNext(periodOf('day', dayjs('2024-01-10')), dayjs(now))).toBe(isOffered)
})
