import type { Answer } from '@/app/core/common/useAnswer'
import { useOnlineFreshness } from '@/app/core/session/useFreshness'
import { useOnlineAnswer } from '@/app/core/session/useOnlineAnswer'

/** For a card of the overview, which is looked at again and again: its figures follow the day. */
export function useHomeAnswer<T>(ask: (() => Promise<T>) | null): Answer<T> {
  const answer = useOnlineAnswer(ask)
  useOnlineFreshness(answer.reload)
  return answer
}
