import { createModuleTexts } from './moduleTexts'

/** The texts of what both ticket modules share. */
export const { localStr, getLanguage } = createModuleTexts({})
