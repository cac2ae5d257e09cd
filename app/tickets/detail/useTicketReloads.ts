import { useEffect } from 'react'
import type { Answer } from '@/app/core/common/useAnswer'
import { isConnected, onNetworkReport } from '@/app/core/session/reachability'
import { useFreshness } from '@/app/core/session/useFreshness'
import { useScene } from '@/app/ui/scene/scene'

/** When the ticket of a screen loads again. */
export function useTicketReloads({ status, reload }: Pick<Answer<unknown>, 'status' | 'reload'>) {
  const { navigation } = useScene()
  useFreshness(reload)
  // Without a connection, the ticket is worked on as this phone holds it.
  useEffect(
    () =>
      onNetworkReport(() => {
        if (!isConnected()) void reload()
      }),
    [reload],
  )
  // After a login, for one, which the service has asked for.
  const hasFailed = status === 'failed'
  useEffect(() => {
    if (hasFailed) return navigation.addListener?.('focus', () => void reload())
  }, [hasFailed, navigation, reload])
}
