import { STATES, TYPES } from '@/modules/abnormal-ticket/records/codes'
import { localStr } from './texts'

/** Empty for a state or type that this app does not know. */
export const stateLabel = (state?: number): string =>
  localStr('lang_ticket_status_type')[STATES.indexOf(state ?? 0)] ?? ''

export const typeLabel = (type?: number): string =>
  localStr('lang_ticket_filter_types')[TYPES.indexOf(type ?? 0)] ?? ''
