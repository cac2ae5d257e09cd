/*
 * Checks the way of the settings from a record to the form and back, and the two checks in
 * between: isComplete for blanks and wrongReading for what is no number.
 */
import { isComplete, toForm, toLog, wrongReading, type SettingForm } from './settingForm'

/**
 * Complete and valid as it stands, with the suggestion that toForm proposes for a new record. Each
 * case below replaces only what it is about.
 */
const form: SettingForm = {
  ...toForm(null, false),
  IOvercurrent: '0',
  TOvercurrent: '1.5',
  OvercurrentCurve: 2,
  IQuickBreak: '8',
  TQuickBreak: '0',
  QuickBreakCurve: 1,
}

// A curve of 0 counts as an answer, since only null and blank text do not.
test.each<[Partial<SettingForm>, boolean]>([
  [{}, true],
  [{ TQuickBreak: ' ' }, false],
  [{ QuickBreakCurve: null }, false],
  [{ OvercurrentCurve: 0 }, true],
  [{ suggestion: '' }, false],
])('with %j, complete is %s', (news, isGood) => {
  expect(isComplete({ ...form, ...news })).toBe(isGood)
})

// With two wrong readings, the first in the order of SECTIONS is named.
test.each<[Partial<SettingForm>, string | undefined]>([
  [{}, undefined],
  [{ IOvercurrent: '-1', TQuickBreak: 'x' }, 'I过流(Ir)'],
  [{ TOvercurrent: '1,5' }, 't过流(s)'],
  [{ IQuickBreak: '8.' }, 'I速断(In)'],
  [{ TQuickBreak: '.5' }, 't速断(s)'],
])('of %j, what is no number is %s', (news, name) => {
  expect(wrongReading({ ...form, ...news }, false)).toBe(name)
})

test('numbers and pictures are recorded beside what the reviewer has said', () => {
  // The comment is not in the form, so toLog can only take it from this record.
  const before = { IOvercurrent: { Value: 3, Comment: 'Measured?' } }
  const log = toLog({ ...form, pictures: { CtImage: 'key' } }, before, false)
  expect(log).toMatchObject({
    IOvercurrent: { Value: 0, Comment: 'Measured?' },
    TOvercurrent: { Value: 1.5 },
    Images: { Value: { LowVoltageInImage: null, CtImage: 'key' } },
  })
  // On the high-voltage side the key itself is missing, not merely null.
  expect(toLog(form, null, true)).not.toHaveProperty('Images')
  // Whoever opens and saves it has changed nothing.
  expect(toLog(toForm(log, false), log, false)).toEqual(log)
})
