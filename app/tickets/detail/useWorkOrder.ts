import { useCallback, useState } from 'react'
import { useAnswer } from '@/app/core/common/useAnswer'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'
import { loadOrder, textOfFailure } from './loadOrder'
import { useTicketReloads } from './useTicketReloads'

export type OrderChange = (order: ServerTicket) => ServerTicket

/** The work order of one screen: others may lie above and below it. */
export function useWorkOrder(ticketId: string, fromHex?: boolean) {
  const ask = useCallback(() => loadOrder(ticketId, fromHex), [ticketId, fromHex])
  const { data: loaded, status, error, reload } = useAnswer(ask)
  useTicketReloads({ status, reload })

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
