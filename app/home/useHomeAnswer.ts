import { useMemo } from 'react'
import { keepSame } from '@/app/core/common/keepSame'
import type { Answer } from '@/app/core/common/useAnswer'
import { useOnlineFreshness } from '@/app/core/session/useFreshness'
import { useOnlineAnswer } from '@/app/core/session/useOnlineAnswer'

/** Keeps the object while its content is the same: other cards load again when it changes. */
function keeping<T>(ask: () => Promise<T>) {
  let held: T | undefined
  return async () => (held = keepSame(held, await ask()))
}

/** For a card of the overview, which is looked at again and again: its figures follow the day. */
export function useHomeAnswer<T>(ask: (() => Promise<T>) | null): Answer<T> {
  const answer = useOnlineAnswer(useMemo(() => ask && keeping(ask), [ask]))
  useOnlineFreshness(answer.reload)
  return answer
}
