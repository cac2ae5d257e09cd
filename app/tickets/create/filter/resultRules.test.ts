import dayjs from 'dayjs'
import { hasFinding, isOverdue, type FoundTicket } from './resultRules'

const ticket = (fields: Partial<FoundTicket>): FoundTicket => ({ Id: 7, ...fields })

test.each<[string, Partial<FoundTicket>, boolean, boolean]>([
  ['should have begun yesterday', { Status: 1, StartTime: '2026-03-04 23:00:00' }, false, true],
  ['awaits dispatch since yesterday', { Status: 5, StartTime: '2026-03-04' }, false, true],
  ['a closed logbook ticket', { Status: 5, StartTime: '2026-03-04' }, true, false],
  ['should begin today', { Status: 1, StartTime: '2026-03-05 00:00:00' }, false, false],
  ['should have been done', { Status: 2, EndTime: '2026-03-04 08:00:00' }, false, true],
  ['is done', { Status: 3, StartTime: '2026-01-01', EndTime: '2026-01-02' }, false, false],
])('overdue: %s', (_, fields, isService, isLate) => {
  expect(isOverdue(ticket(fields), isService, dayjs('2026-03-05 10:00'))).toBe(isLate)
})

const range = { MinValue: '9', MaxValue: '10' }

test.each([
  ['a reading above its range', 2, { ...range, Result: '10.5' }, true],
  ['a reading in its range, by number', 2, { ...range, Result: '9.5' }, false],
  ['a reading without a lower end', 2, { MaxValue: 10, MinValue: null, Result: 11 }, false],
  ['no reading yet', 2, { ...range, Result: '' }, false],
  ['judged as bad', 1, { Result: false }, true],
  ['not judged yet', 1, { Result: null }, false],
  ['a remark', 3, { Result: 'Rust' }, true],
])('finding: %s', (_, ValueType, item, isFound) => {
  const InspectionContent = [{ MainItems: [{ ValueType: 9 }, { ValueType, SubItems: [{}, item] }] }]
  expect(hasFinding(ticket({ TicketType: 6, InspectionContent }))).toBe(isFound)
  expect(hasFinding(ticket({ TicketType: 1, InspectionContent }))).toBe(false)
})
