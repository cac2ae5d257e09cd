/*
 * Checks the texts made from an alarm's times and values, and the order of the steps in its
 * history.
 */
import { stepsOf } from './detail/stepRules'
import { durationOf, formatAlarmTime, measuredOf } from './alarmRules'

const DAY = 86_400

// 45 days are one month, rounded up to 31 days, and 14 more; 30 days fall short of the mean month
// of about 30.44. A negative span counts as zero.
test.each([
  ['1d1h1m1s', DAY + 3661],
  ['1m14d', 45 * DAY],
  ['30d', 30 * DAY],
  ['', 0],
  ['', -5],
])('a duration reads %s', (text, seconds) => {
  // An alarm that has ended and one that still lasts must read alike: `end` is in seconds, `now`
  // in milliseconds.
  expect(formatAlarmTime(1000, 1000 + seconds, 0)).toBe(text)
  expect(formatAlarmTime(1000, undefined, (1000 + seconds) * 1000)).toBe(text)
})

test('an alarm without a time has no duration', () => {
  expect(durationOf({ id: 1, businessStatus: 1, alarmTime: null }, undefined, DAY)).toBe('-')
})

test('a value without a unit shows none', () => {
  expect(measuredOf({ id: 1, name: 'Current', actualValue: 0, enUnit: 'null' })).toBe('Current: 0')
})

test.each([
  ['active', 1, undefined, undefined, ['Alarm Occurs']],
  ['resolved, not loaded yet', 2, undefined, undefined, ['Alarm Occurs']],
  [
    'with a ticket before the end',
    2,
    200,
    300,
    ['Alarm Occurs', 'Li  Create Ticket', 'Deactive the alarm manually'],
  ],
  [
    'with a ticket after the end',
    2,
    400,
    300,
    ['Alarm Occurs', 'Deactive Manually', 'Li  Create Ticket'],
  ],
])('the steps of an alarm that is %s', (_, businessStatus, createTime, resetTime, titles) => {
  // The ticket at 200 or 400 falls before or after the end at 300, which changes both the order
  // and the wording of the end.
  const ticket = createTime ? { ticketId: 't1', createUserName: 'Li', createTime } : {}
  const info = resetTime ? { resetType: 1, resetTime, updateUser: null } : undefined
  const steps = stepsOf({ id: 1, alarmTime: 100, businessStatus, ...ticket }, info)
  expect(steps.map(({ title }) => title)).toEqual(titles)
})
