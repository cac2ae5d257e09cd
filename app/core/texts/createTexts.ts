type Entry = string | readonly string[]

/** The texts of one language by key; a few entries are lists. */
export type TextTable = Readonly<Record<string, Entry>>

/** A table with the keys of another one, and a list where that one has a list. */
export type TranslationOf<T extends TextTable> = {
  readonly [K in keyof T]: T[K] extends string ? string : readonly string[]
}

/** The keys of a table's texts, without those of its lists. */
export type TextKeyOf<T extends TextTable> = {
  [K in keyof T]: T[K] extends string ? K : never
}[keyof T]

type Language = 'en' | 'zh'

type Texts<T extends TextTable> = {
  /** The text or the list of a key. */
  readonly localStr: <K extends keyof T>(key: K) => T[K] extends string ? string : readonly string[]
  /** The text of a key with "{0}", "{1}" and so on replaced by the values. */
  readonly localFormatStr: (key: keyof T, ...values: unknown[]) => string
  readonly getLanguage: () => Language
  /** The locale of the device's interface, such as "zh-Hans-CN". */
  readonly getInterfaceLanguage: () => string
}

/** Chooses the language once: a Chinese locale reads Chinese, everybody else English. */
export function createTexts<T extends TextTable>(
  tables: { readonly en: T; readonly zh: TranslationOf<T> },
  locale: string,
): Texts<T> {
  const language: Language = /^zh([-_]|$)/i.test(locale) ? 'zh' : 'en'
  const entries = new Map<unknown, Entry>(Object.entries(tables[language]))
  const find = (key: unknown) => entries.get(key) ?? String(key)

  return {
    localStr: key => find(key) as never,
    localFormatStr: (key, ...values) =>
      String(find(key)).replace(/\{(\d+)\}/g, (placeholder, position) =>
        Number(position) < values.length ? String(values[Number(position)]) : placeholder,
      ),
    getLanguage: () => language,
    getInterfaceLanguage: () => locale,
  }
}
