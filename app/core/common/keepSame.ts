type Fields = Readonly<Record<string, unknown>>

const isPlain = (value: unknown): value is Fields => typeof value === 'object' && value !== null

/**
 * The new data, with the records of the old wherever both say the same. So a screen draws again only
 * what is different. For records and lists as the service sends them.
 */
export function keepSame<T>(before: unknown, next: T): T {
  if (before === next || !isPlain(before) || !isPlain(next)) return next
  if (Array.isArray(before) !== Array.isArray(next)) return next
  const names = Object.keys(next)
  const kept = names.map(name => [name, keepSame(before[name], next[name])] as const)
  const isSame =
    names.length === Object.keys(before).length &&
    kept.every(([name, value]) => name in before && value === before[name])
  if (isSame) return before as T
  return (Array.isArray(next) ? kept.map(([, value]) => value) : Object.fromEntries(kept)) as T
}
