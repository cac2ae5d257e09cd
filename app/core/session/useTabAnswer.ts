import { useEffect, useEffectEvent } from 'react'
import type { Answer } from '@/app/core/common/useAnswer'
import { useOnlineAnswer } from '@/app/core/session/useOnlineAnswer'

/** For a page among others: asks again whenever the user comes back and there was nothing yet. */
export function useTabAnswer<T>(
  ask: () => Promise<T>,
  isShown: boolean,
  isEmpty: (data: T) => boolean,
): Answer<T> {
  const answer = useOnlineAnswer(ask)
  const comeBack = useEffectEvent(() => {
    const { status, data, reload } = answer
    if (status !== 'loading' && (data === undefined || isEmpty(data))) void reload()
  })
  useEffect(() => {
    if (isShown) comeBack()
  }, [isShown])
  return answer
}
