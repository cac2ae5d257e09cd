import { createModuleTexts } from '@/modules/ticket-kit/texts/moduleTexts'
import { ownTexts } from './ownTexts'

export const { localStr, localFormatStr, getLanguage } = createModuleTexts(ownTexts)

/** For a record that names its text: a key that no table holds does not compile. */
export type TextKey = {
  [K in keyof typeof ownTexts]: (typeof ownTexts)[K]['en'] extends string ? K : never
}[keyof typeof ownTexts]
