import { settings } from '@/platform/settings'

/** The public key of the host's environment. Where several entries match, the last one counts. */
export const passwordKeyFor = (host: string, table = settings.passwordKeyTable): string =>
  table.entries.findLast(entry => host.includes(entry.host))?.key ?? table.defaultKey
