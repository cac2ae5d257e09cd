import { useEffect, useEffectEvent, useSyncExternalStore } from 'react'
import { useAnswer, type Answer } from '@/app/core/common/useAnswer'
import { isConnected, onNetworkReport } from '@/app/core/session/reachability'

export const useIsOnline = (): boolean => useSyncExternalStore(onNetworkReport, isConnected)

/** As `useAnswer`; what failed without a network is asked again once there is one. */
export function useOnlineAnswer<T>(ask: (() => Promise<T>) | null): Answer<T> {
  const answer = useAnswer(ask)
  const isOnline = useIsOnline()
  const comeBack = useEffectEvent(() => {
    if (answer.status === 'failed') void answer.reload()
  })
  useEffect(() => {
    if (isOnline) comeBack()
  }, [isOnline])
  return answer
}
