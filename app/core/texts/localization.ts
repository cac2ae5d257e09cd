import { getInterfaceLocale } from '@/platform/language'
import { createTexts } from './createTexts'
import { enStrings } from './enStrings'
import { ownTable } from './ownTexts'
import { zhStrings } from './zhStrings'

/** The language follows the phone, and stays the same while the app runs. */
export const { localStr, localFormatStr, getLanguage, getInterfaceLanguage } = createTexts(
  { en: { ...enStrings, ...ownTable('en') }, zh: { ...zhStrings, ...ownTable('zh') } },
  getInterfaceLocale(),
)
