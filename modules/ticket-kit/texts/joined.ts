import { getLanguage } from './kitTexts'

/** English wants a blank where Chinese has none. */
export const joined = (...parts: readonly unknown[]): string =>
  parts.join(getLanguage() === 'en' ? ' ' : '')
