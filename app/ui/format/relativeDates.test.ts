/*
 * Runs the card and panel date functions with a fixed present time, so the results do not depend
 * on the day of the run. The expected times are built in local time, as the code under test counts
 * from local midnight. Both functions share the same ranges and differ in the end they report: a
 * card gives the midnight after the last day, a panel the last day itself.
 */
import { initCardDate, initPanelDate } from './relativeDates'

const day = (year: number, month: number, date: number, hour = 0) =>
  new Date(year, month - 1, date, hour).getTime()

/**
 * The hour is in the afternoon, so a range that forgot to go back to midnight would show. The
 * Sunday checks that a week begins on Monday: March 17 still belongs to the week of March 11.
 */
const WEDNESDAY = day(2024, 3, 6, 15)
const SUNDAY = day(2024, 3, 17, 15)

// Last7Day counts today, so from March 6 it goes back six days, over February 29 of a leap year.
// Its capitals do not matter for the lookup but come back unchanged. An unknown name such as
// "constructor" gets the range of today.
test.each([
  ['today', WEDNESDAY, day(2024, 3, 6), day(2024, 3, 7)],
  ['yesterday', WEDNESDAY, day(2024, 3, 5), day(2024, 3, 6)],
  ['Last7Day', WEDNESDAY, day(2024, 2, 29), day(2024, 3, 7)],
  ['last30day', WEDNESDAY, day(2024, 2, 6), day(2024, 3, 7)],
  ['last31day', WEDNESDAY, day(2024, 2, 5), day(2024, 3, 7)],
  ['thisweek', SUNDAY, day(2024, 3, 11), day(2024, 3, 18)],
  ['lastweek', SUNDAY, day(2024, 3, 4), day(2024, 3, 11)],
  ['thismonth', WEDNESDAY, day(2024, 3, 1), day(2024, 4, 1)],
  ['lastmonth', WEDNESDAY, day(2024, 2, 1), day(2024, 3, 1)],
  ['last12month', WEDNESDAY, day(2023, 4, 1), day(2024, 4, 1)],
  ['thisyear', WEDNESDAY, day(2024, 1, 1), day(2025, 1, 1)],
  ['lastyear', WEDNESDAY, day(2023, 1, 1), day(2024, 1, 1)],
  ['last5year', WEDNESDAY, day(2019, 1, 1), day(2024, 1, 1)],
  ['constructor', day(2024, 3, 6), day(2024, 3, 6), day(2024, 3, 7)],
])('a card of "%s"', (relativeDate, now, startDate, endDate) => {
  expect(initCardDate({ relativeDate }, now)).toEqual({ startDate, endDate, relativeDate })
})

test('a panel ends with its last day, also early in the night', () => {
  expect(initPanelDate({ relativeDate: 'last7day' }, WEDNESDAY)).toEqual({
    startDate: day(2024, 2, 29),
    endDate: day(2024, 3, 6),
    relativeDate: 'last7day',
  })
  // The range of today ends at midnight on March 7; one hour less is 23:00 on March 6, so start
  // and end are the same day.
  expect(initPanelDate({ relativeDate: 'unknown' }, day(2024, 3, 6))).toMatchObject({
    startDate: day(2024, 3, 6),
    endDate: day(2024, 3, 6),
  })
})

test('dates set by hand', () => {
  // The end at midnight on March 4 stays as it is for a card, but a panel counts it to March 3.
  const range = { StartTime: day(2024, 3, 1, 9), EndTime: day(2024, 3, 4) }
  expect(initCardDate(range)).toEqual({ startDate: range.StartTime, endDate: range.EndTime })
  expect(initPanelDate(range)).toEqual({
    startDate: day(2024, 3, 1),
    endDate: day(2024, 3, 3),
    relativeDate: 'Customerize',
  })
  // With this mark the given times are left out of the result, so the caller has to keep its own.
  const marked = { relativeDate: 'Customerize' }
  expect(initCardDate({ ...range, ...marked })).toEqual(marked)
  expect(initPanelDate({ ...range, ...marked })).toEqual(marked)
})
