import { STATES } from '@/modules/ticket-kit/records/codes'
import { localStr } from './kitTexts'

/** Empty for a state that this app does not know. */
export const stateLabel = (state?: number): string =>
  localStr('lang_ticket_status_type')[STATES.indexOf(state ?? 0)] ?? ''
