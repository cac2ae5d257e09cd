/*
 * Checks each fault at its edge, and which one is named when several apply.
 */
import { rangeFault } from './days'

/**
 * One second into the day, so today has begun and tomorrow has not.
 */
const NOW = new Date('2024-05-12T00:00:01').getTime()

test.each<[string, string, string | undefined]>([
  ['2024-05-12', '2024-05-12', undefined],
  ['2023-05-10', '2024-05-10', undefined],
  ['2023-05-10', '2024-05-11', '时间选择范围不能超过一年'],
  ['2024-05-12', '2024-05-13', '不能选择未来日期'],
  ['2024-05-20', '2024-05-13', '结束时间不能小于开始的时间'],
])('%s to %s: %s', (StartTime, EndTime, fault) => {
  expect(rangeFault({ StartTime, EndTime }, NOW)).toBe(fault)
})
