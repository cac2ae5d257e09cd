import { getInterfaceLocale } from '@/platform/language'
import { createTexts, type TextKeyOf } from './createTexts'
import { enStrings } from './enStrings'
import { ownTable } from './ownTexts'
import { zhStrings } from './zhStrings'

const en = { ...enStrings, ...ownTable('en') }
const zh = { ...zhStrings, ...ownTable('zh') }

/** For a record that names its text: a key that no table holds does not compile. */
export type TextKey = TextKeyOf<typeof en>

/** The language follows the phone, and stays the same while the app runs. */
export const { localStr, localFormatStr, getLanguage, getInterfaceLanguage } = createTexts(
  { en, zh },
  getInterfaceLocale(),
)
