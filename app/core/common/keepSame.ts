type Fields = Readonly<Record<string, unknown>>

const isPlain = (value: unknown): value is Fields => typeof value === 'object' && value !== null

function saySame(one: unknown, other: unknown): boolean {
  if (one === other) return true
  if (!isPlain(one) || !isPlain(other)) return false
  if (Array.isArray(one) || Array.isArray(other)) {
    const isLong = Array.isArray(one) && Array.isArray(other) && one.length === other.length
    return isLong && one.every((value, index) => saySame(value, other[index]))
  }
  const names = Object.keys(one)
  return (
    names.length === Object.keys(other).length &&
    names.every(name => name in other && saySame(one[name], other[name]))
  )
}

/**
 * The new data, with the records of the old wherever both say the same. So a screen draws again only
 * what is different. For records and lists as the service sends them.
 */
export function keepSame<T>(before: unknown, next: T): T {
  if (saySame(before, next)) return before as T
  if (!isPlain(before) || !isPlain(next)) return next
  if (Array.isArray(before) && Array.isArray(next)) {
    return next.map((value, index) => keepSame<unknown>(before[index], value)) as T
  }
  if (Array.isArray(before) || Array.isArray(next)) return next
  const kept = Object.entries(next).map(([name, value]) => [name, keepSame(before[name], value)])
  return Object.fromEntries(kept) as T
}
