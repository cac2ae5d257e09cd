import { onAppEvent } from '@/app/core/common/appEvents'
import { watched } from '@/app/core/common/watched'
import { secureStore } from '@/app/core/session/secureStore'
import { createTexts } from '@/app/core/texts/createTexts'
import { getInterfaceLocale } from '@/platform/language'
import { sharedTexts } from './sharedTexts'

/** What "language_changed" can ask for. No screen does so yet. */
export const SupportLanguage = { zh: 'zh', en: 'en', auto: '' } as const

const locale = watched(getInterfaceLocale())

// The choice is kept, but nothing reads it back: the next start follows the device again.
onAppEvent('language_changed', language => {
  locale.set(language || getInterfaceLocale())
  void secureStore.setItem('lang_setting', language)
})

type Text =
  | { readonly en: string; readonly zh: string }
  | { readonly en: readonly string[]; readonly zh: readonly string[] }
type Texts = Readonly<Record<string, Text>>
type TableOf<T extends Texts> = { readonly [K in keyof T]: T[K]['en'] }

/** A ticket module's texts: the shared ones, and its own, which go before them. */
export function createModuleTexts<T extends Texts>(ownTexts: T) {
  const texts = { ...sharedTexts, ...ownTexts }
  const tableOf = (language: keyof Text) =>
    Object.fromEntries(
      Object.entries<Text>(texts).map(([key, text]) => [key, text[language]]),
    ) as TableOf<typeof texts>
  const inLanguage = () =>
    createTexts({ en: tableOf('en'), zh: tableOf('zh') as never }, locale.get())

  let current = inLanguage()
  locale.subscribe(() => {
    current = inLanguage()
  })
  const localStr: typeof current.localStr = key => current.localStr(key)
  const localFormatStr: typeof current.localFormatStr = (key, ...values) =>
    current.localFormatStr(key, ...values)
  return {
    localStr,
    localFormatStr,
    getLanguage: () => current.getLanguage(),
    getInterfaceLanguage: getInterfaceLocale,
  }
}
