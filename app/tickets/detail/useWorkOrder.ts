import { useCallback, useEffect, useState } from 'react'
import { useAnswer } from '@/app/core/common/useAnswer'
import { isConnected, onNetworkReport } from '@/app/core/session/reachability'
import { useFreshness } from '@/app/core/session/useFreshness'
import type { ServerTicket } from '@/app/tickets/data/ticketRecords'
import { useScene } from '@/app/ui/scene/scene'
import { loadOrder, textOfFailure } from './loadOrder'

export type OrderChange = (order: ServerTicket) => ServerTicket

/** The work order of one screen: others may lie above and below it. */
export function useWorkOrder(ticketId: string, fromHex?: boolean) {
  const ask = useCallback(() => loadOrder(ticketId, fromHex), [ticketId, fromHex])
  const { data: loaded, status, error, reload } = useAnswer(ask)
  useFreshness(reload)
  // Then the order is worked on as this phone holds it.
  useEffect(
    () =>
      onNetworkReport(() => {
        if (!isConnected()) void reload()
      }),
    [reload],
  )

  // After a login, for one, which the service has asked for.
  const { navigation } = useScene()
  const hasFailed = status === 'failed'
  useEffect(() => {
    if (hasFailed) return navigation.addListener?.('focus', () => void reload())
  }, [hasFailed, navigation, reload])

  const [shown, setShown] = useState({ loaded, order: loaded?.order })
  if (shown.loaded !== loaded) setShown({ loaded, order: loaded?.order })

  return {
    order: shown.order,
    isOffline: loaded?.isOffline ?? false,
    status,
    failure: status === 'failed' ? textOfFailure(error) : undefined,
    reload,
    /** Shows at once what has been taken of the user's work. */
    change: useCallback((news: OrderChange) => {
      setShown(now => ({ ...now, order: now.order && news(now.order) }))
    }, []),
  }
}

export type ShownOrder = ReturnType<typeof useWorkOrder>
