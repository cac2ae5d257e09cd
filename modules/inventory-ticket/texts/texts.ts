import { createModuleTexts } from '@/modules/ticket-kit/texts/moduleTexts'
import { ownTexts } from './ownTexts'

export const { localStr } = createModuleTexts(ownTexts)
