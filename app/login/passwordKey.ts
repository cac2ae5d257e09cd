import { settings } from '@/platform/settings'

const nameOf = (host: string): string => /^\w+:\/\/([^/:]+)/.exec(host)?.[1]?.toLowerCase() ?? ''

/** The public key of the host's environment. Where several entries match, the last one counts. */
export function passwordKeyFor(host: string, table = settings.passwordKeyTable): string {
  const name = nameOf(host)
  const isOurs = (entry: { readonly host: string }) =>
    name === entry.host || name.endsWith(`.${entry.host}`)
  return table.entries.findLast(isOurs)?.key ?? table.defaultKey
}
