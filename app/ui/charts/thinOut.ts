type Reading<T> = {
  /** The place across the screen. */
  readonly at: (item: T) => number
  /** Null in a gap. */
  readonly value: (item: T) => number | null
}

/**
 * Leaves out what no pixel can show. Of each column of pixels stay the items with which the line
 * enters and leaves it, the lowest and the highest; or one, where it has nothing but a gap.
 */
export function thinOut<T>(
  items: readonly T[],
  width: number,
  { at, value }: Reading<T>,
): readonly T[] {
  if (items.length <= 4 * width) return items
  const kept: T[] = []
  let start = 0
  while (start < items.length) {
    const column = Math.floor(at(items[start]!))
    let [first, lowest, highest, last] = [start, start, start, start]
    let end = start
    for (; end < items.length && Math.floor(at(items[end]!)) === column; end += 1) {
      const now = value(items[end]!)
      if (now === null) continue
      // So far there was nothing but a gap.
      if (value(items[first]!) === null) first = lowest = highest = end
      if (now < value(items[lowest]!)!) lowest = end
      if (now > value(items[highest]!)!) highest = end
      last = end
    }
    const [one, other] = lowest < highest ? [lowest, highest] : [highest, lowest]
    kept.push(items[first]!)
    if (one > first) kept.push(items[one]!)
    if (other > one) kept.push(items[other]!)
    if (last > other) kept.push(items[last]!)
    start = end
  }
  return kept
}
