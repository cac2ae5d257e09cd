import { isComplete, isHarmless, ofRisk, toForm, toLog, type LogForm } from './logForm'
import { risksOf } from './riskSuggestionCatalog'

const CATEGORY = '母线系统'
const [risky, , harmless] = risksOf(CATEGORY).map(({ 风险描述 }) => 风险描述)
const place = { location: '1#楼-配电室', locationId: 7, pictures: ['key'] }
const form: LogForm = { ...toForm(), ...place, ...ofRisk(CATEGORY, risky!), priority: 3 }

test.each<[string, Partial<LogForm>, boolean]>([
  ['a known risk', {}, true],
  ['a risk without a priority', { priority: null }, false],
  ['a finding that does no harm', { ...ofRisk(CATEGORY, harmless!) }, true],
  ['no picture', { pictures: [] }, false],
  ['no place', { location: '' }, false],
  ['blanks in place of a suggestion', { suggestion: ' ' }, false],
  ['a risk of one’s own without a harm', { isCustom: true, harm: '' }, false],
])('%s: can be saved is %s', (_, news, isGood) => {
  expect(isComplete({ ...form, ...news })).toBe(isGood)
})

test('another risk takes the harm along, and a harmless one the priority', () => {
  const now = { ...form, ...ofRisk(CATEGORY, harmless!) }
  expect([isHarmless(form), isHarmless(now), now.priority]).toEqual([false, true, null])
  expect(isHarmless({ ...now, ...ofRisk(CATEGORY, risky!) })).toBe(false)
})

test('what the reviewer has said stays beside what is changed', () => {
  const log = { Suggestion: { Value: 'old', Comment: 'Too short' }, Own: 1 }
  expect(toLog(form, log)).toMatchObject({
    Own: 1,
    Suggestion: { Value: form.suggestion, Comment: 'Too short' },
    Priority: { Value: 3 },
    Images: { Value: ['key'] },
  })
  expect(toForm(toLog(form, log))).toEqual(form)
})
