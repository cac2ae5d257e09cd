import { useEffect } from 'react'
import type { Answer } from '@/app/core/common/useAnswer'
import { isConnected, onNetworkReport } from '@/app/core/session/reachability'
import { useFreshness } from '@/app/core/session/useFreshness'
import { useRetryOnReturn } from '@/app/ui/scene/useRetryOnReturn'

/** When the ticket of a screen loads again. */
export function useTicketReloads({ status, reload }: Pick<Answer<unknown>, 'status' | 'reload'>) {
  useFreshness(reload)
  // Without a connection, the ticket is worked on as this phone holds it.
  useEffect(
    () =>
      onNetworkReport(() => {
        if (!isConnected()) void reload()
      }),
    [reload],
  )
  useRetryOnReturn({ status, reload })
}
