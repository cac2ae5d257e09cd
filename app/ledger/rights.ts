/*
 * Answers what the user may read or edit, where any one of the named rights is enough.
 */
import { privilege } from '@/app/core/session/privilege'

/**
 * hasAuth is passed bare, so it runs without its object.
 */
const hasOne = (...names: readonly (keyof typeof privilege.CodeMap)[]): boolean =>
  names.some(privilege.hasAuth)

export const mayReadLedger = () => hasOne('LedgerFull', 'LedgerRead')
export const mayEditLedger = () => hasOne('LedgerFull')
export const mayReadTickets = () => hasOne('OMTicketExecute', 'OMTicketFull', 'OMTicketRead')
export const mayReadStocktaking = () =>
  hasOne('AssetTicketExecute', 'AssetTicketFull', 'AssetTicketRead')
