export type InTurn = <T>(work: () => Promise<T>, signal?: AbortSignal) => Promise<T>

/** Runs so many pieces of work at a time, the first asked first. Who is cancelled leaves the queue. */
export function createTurns(atOnce: number): InTurn {
  let free = atOnce
  const waiting = new Set<() => void>()

  const nextTurn = (signal?: AbortSignal) =>
    new Promise<void>((resolve, reject) => {
      const begin = () => {
        waiting.delete(begin)
        signal?.removeEventListener('abort', leave)
        resolve()
      }
      const leave = () => {
        waiting.delete(begin)
        reject(new Error('The work was cancelled.'))
      }
      waiting.add(begin)
      signal?.addEventListener('abort', leave)
    })

  return async function inTurn(work, signal) {
    if (free > 0) free -= 1
    else await nextTurn(signal)
    try {
      return await work()
    } finally {
      const [next] = waiting
      if (next) next()
      else free += 1
    }
  }
}
