/**
 * Runs so many pieces of work at a time, the first asked first. Work whose turn has come decides
 * itself whether it is still wanted.
 */
export function createTurns(atOnce: number) {
  let free = atOnce
  const waiting: (() => void)[] = []

  return async function inTurn<T>(work: () => Promise<T>): Promise<T> {
    if (free > 0) free -= 1
    else await new Promise<void>(resolve => waiting.push(resolve))
    try {
      return await work()
    } finally {
      const next = waiting.shift()
      if (next) next()
      else free += 1
    }
  }
}
