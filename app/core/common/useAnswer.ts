import { useCallback, useEffect, useRef, useState } from 'react'

/**
 * Shows data before the answer has come; `held` is what shows at present. The status "ready" also ends
 * the sign of loading. Answers false once the screen no longer waits for this request.
 */
export type Show<T> = (change: (held?: T) => T | undefined, status?: 'loading' | 'ready') => boolean
type Ask<T> = (show: Show<T>) => Promise<T>

export type Answer<T> = {
  /** What is held stays, and its status says so, while a reload runs or after it has failed. */
  readonly status: 'loading' | 'ready' | 'failed'
  readonly data?: T
  readonly error?: unknown
  readonly reload: () => Promise<void>
}

type Held<T> = Omit<Answer<T>, 'reload'> & { readonly ask: Ask<T> | null }

/**
 * For what one screen shows and forgets. `ask` comes from `useCallback`: a new one is a new
 * question, which drops the old answer; with null there is nothing to ask yet. Only the newest
 * question is answered, and nothing arrives after the screen has closed.
 */
export function useAnswer<T>(ask: Ask<T> | null): Answer<T> {
  const [held, setHeld] = useState<Held<T>>({ ask, status: 'loading' })
  const newest = useRef(0)
  const current = useRef(ask)

  const put = useCallback(async () => {
    if (!ask) return
    const turn = (newest.current += 1)
    const show: Show<T> = (change, status = 'loading') => {
      if (turn !== newest.current) return false
      setHeld(before => {
        const data = change(before.ask === ask ? before.data : undefined)
        return data === undefined ? before : { ask, status, data }
      })
      return true
    }
    const outcome = await ask(show).then(
      data => ({ ask, status: 'ready', data }) as const,
      error => ({ ask, status: 'failed', error }) as const,
    )
    if (turn !== newest.current) return
    setHeld(before =>
      outcome.status === 'failed' && before.ask === ask ? { ...before, ...outcome } : outcome,
    )
  }, [ask])

  useEffect(() => {
    current.current = ask
    void put()
    return () => void (newest.current += 1)
  }, [ask, put])

  const reload = useCallback(async () => {
    // A late reload of the last question must not take the place of this one.
    if (ask !== current.current) return
    setHeld(before => ({ ...before, status: 'loading', error: undefined }))
    await put()
  }, [ask, put])

  const { status, data, error } = held.ask === ask ? held : { status: 'loading' as const }
  return { status, data, error, reload }
}
