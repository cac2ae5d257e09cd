import { settings } from '@/platform/settings'

/** The public key of the environment that the host belongs to. Where several match, the last does. */
export const passwordKeyFor = (host: string, table = settings.passwordKeyTable): string =>
  table.entries.findLast(entry => host.includes(entry.host))?.key ?? table.defaultKey
