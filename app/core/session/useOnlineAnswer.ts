import { useEffect, useEffectEvent } from 'react'
import { useAnswer, type Answer } from '@/app/core/common/useAnswer'
import { useIsConnected } from './reachability'

/** As `useAnswer`; what failed without a network is asked again once there is one. */
export function useOnlineAnswer<T>(ask: Parameters<typeof useAnswer<T>>[0]): Answer<T> {
  const answer = useAnswer(ask)
  const isConnected = useIsConnected()
  const comeBack = useEffectEvent(() => {
    if (answer.status === 'failed') void answer.reload()
  })
  useEffect(() => {
    if (isConnected) comeBack()
  }, [isConnected])
  return answer
}
