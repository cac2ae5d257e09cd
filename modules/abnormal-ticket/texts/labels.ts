import { TYPES } from '@/modules/abnormal-ticket/records/codes'
import { localStr } from './texts'

/** Empty for a type that this app does not know. */
export const typeLabel = (type?: number): string =>
  localStr('lang_ticket_filter_types')[TYPES.indexOf(type ?? 0)] ?? ''
