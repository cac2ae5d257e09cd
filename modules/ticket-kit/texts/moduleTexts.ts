import { createTexts } from '@/app/core/texts/createTexts'
import { getInterfaceLocale } from '@/platform/language'
import { sharedTexts } from './sharedTexts'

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
  return createTexts({ en: tableOf('en'), zh: tableOf('zh') as never }, getInterfaceLocale())
}
