import { useEffect, useEffectEvent, useState } from 'react'
import type { Answer } from '@/app/core/common/useAnswer'
import { useOnlineAnswer } from '@/app/core/session/useOnlineAnswer'

/**
 * For a page among others: asks when it is first shown, and again whenever the user comes back to a
 * page that has nothing yet.
 */
export function useTabAnswer<T>(
  ask: () => Promise<T>,
  isShown: boolean,
  isEmpty: (data: T) => boolean,
): Answer<T> {
  const [wasShown, setWasShown] = useState(isShown)
  if (isShown && !wasShown) setWasShown(true)
  const answer = useOnlineAnswer(wasShown ? ask : null)

  const comeBack = useEffectEvent(() => {
    const { status, data, reload } = answer
    if (status !== 'loading' && (data === undefined || isEmpty(data))) void reload()
  })
  useEffect(() => {
    if (isShown) comeBack()
  }, [isShown])
  return answer
}
