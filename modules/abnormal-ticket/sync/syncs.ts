import { logbookSync } from '@/app/offline/logbookSync'
import { workOrderSync } from '@/app/offline/workOrderSync'
import { ticketSync } from './ticketSync'

/** All that brings work done without a connection to its service: this module's, and the older ones'. */
export const syncs = { ticketSync, workOrderSync, logbookSync }

export type SyncName = keyof typeof syncs

export const startSyncs = (): void => Object.values(syncs).forEach(sync => void sync.start())
