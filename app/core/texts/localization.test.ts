import { createTexts, type TextTable } from './createTexts'
import { enStrings } from './enStrings'
import { localFormatStr, localStr } from './localization'
import { zhStrings } from './zhStrings'

const kindsOf = (table: TextTable) =>
  Object.fromEntries(Object.entries(table).map(([key, entry]) => [key, typeof entry]))

test('both languages hold the same keys and kinds, and say something for each', () => {
  expect(kindsOf(zhStrings)).toEqual(kindsOf(enStrings))
  expect(Object.keys(enStrings)).toHaveLength(248)
  for (const table of [enStrings, zhStrings]) {
    const silent = Object.entries(table).filter(([, entry]) => entry.length === 0)
    expect(silent.map(([key]) => key)).toEqual([
      'permissionAndroidCameraTitle',
      'permissionAndroidReadPhotoTitle',
      'permissionAndroidWritePhotoTitle',
    ])
  }
})

test('the app finds shared texts, lists and its own texts', () => {
  const months: readonly string[] = localStr('monthNames')
  expect(months).toHaveLength(12)
  expect(localStr('permissionAndroidCameraTitle')).toBe('')
  expect(localStr('app_back')).toBe('Back')
  expect(localFormatStr('lang_profile_new_version_tip', '2.3.0')).toBe(
    'Please update to Amperio V2.3.0!',
  )
})

test.each([
  ['zh-Hans-CN', 'zh'],
  ['zh_TW', 'zh'],
  ['zh', 'zh'],
  ['zha-CN', 'en'],
  ['de-DE', 'en'],
])('a phone in %s reads %s', (locale, language) => {
  const texts = createTexts({ en: enStrings, zh: zhStrings }, locale)
  expect(texts.getLanguage()).toBe(language)
  expect(texts.getInterfaceLanguage()).toBe(locale)
  expect(texts.localStr('lang_alarm_time_picker_cancel')).toBe(
    language === 'zh' ? '取消' : 'Cancel',
  )
})

test('values go in as they are, and a placeholder without a value stays', () => {
  const { localFormatStr: format } = createTexts(
    { en: { a: '{1} of {0}, {2}' }, zh: { a: '' } },
    'en',
  )
  expect(format('a', 0, '$&')).toBe('$& of 0, {2}')
})
