import { useCallback, useEffect, useState } from 'react'
import { errorCode } from '@/app/core/common/actions'
import { useAppDispatch } from '@/app/core/common/store'
import { useAnswer, type Show } from '@/app/core/common/useAnswer'
import { NO_LONGER_ALLOWED } from '@/app/offline/ticketFailures'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'
import { loadOrder, textOfFailure, type LoadedOrder } from './loadOrder'
import { useTicketReloads } from './useTicketReloads'

export type OrderChange = (order: ServerTicket) => ServerTicket

/** The work order of one screen: others may lie above and below it. */
export function useWorkOrder(ticketId: string, fromHex?: boolean) {
  const ask = useCallback(
    (show: Show<LoadedOrder>) => loadOrder(ticketId, fromHex, show),
    [ticketId, fromHex],
  )
  const { data: loaded, status, error, reload } = useAnswer(ask)
  useTicketReloads({ status, reload })

  // The rights may have changed: the app looks after that, and no retry here would.
  const dispatch = useAppDispatch()
  useEffect(() => {
    const failure = { type: 'WORK_ORDER_FAILURE', error }
    if (errorCode(failure) === NO_LONGER_ALLOWED) dispatch(failure)
  }, [error, dispatch])

  const [shown, setShown] = useState({ loaded, order: loaded?.order })
  if (shown.loaded !== loaded) setShown({ loaded, order: loaded?.order })

  return {
    order: shown.order,
    isOffline: loaded?.isOffline ?? false,
    isQueued: loaded?.isQueued ?? false,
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
