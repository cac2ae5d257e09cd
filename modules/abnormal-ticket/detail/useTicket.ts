import { useCallback, useEffect, useEffectEvent, useState } from 'react'
import { emitAppEvent } from '@/app/core/common/appEvents'
import { useAnswer, type Show } from '@/app/core/common/useAnswer'
import { isConnected, onNetworkReport } from '@/app/core/session/reachability'
import type { AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'
import { session } from '@/modules/abnormal-ticket/service/session'
import { ticketSync } from '@/modules/abnormal-ticket/sync/ticketSync'
import { workOn } from '@/modules/abnormal-ticket/work/ticketWork'
import { dataOf } from '@/modules/ticket-kit/service/dataOf'
import type { ApiResult } from '@/modules/ticket-kit/service/restClient'

export type TicketChange = (ticket: AbnormalTicket) => AbnormalTicket
type Loaded = {
  readonly ticket?: AbnormalTicket
  /** The phone's copy shows: there is no connection or no answer, or changes wait. */
  readonly isOffline: boolean
  /** The service is still being asked. */
  readonly isMeanwhile?: boolean
}

/** A ticket as the service has it or, where that gives no answer, this phone. */
export function useTicket(ticketId: string) {
  const ask = useCallback(
    async (show: Show<Loaded>): Promise<Loaded> => {
      const work = await workOn(ticketId)
      const { isOffline } = work
      const showHeld = (ticket: AbnormalTicket) =>
        show(() => ({ ticket, isOffline: true, isMeanwhile: true }), 'ready')
      return { ticket: dataOf(await work.load(ticketId, showHeld)), isOffline }
    },
    [ticketId],
  )
  const { data: loaded, status, error, reload } = useAnswer(ask)

  const { isOffline = false, isMeanwhile = false } = loaded ?? {}
  // Once there is a connection, and nothing waits any more, the ticket comes from the service again.
  useEffect(() => {
    if (!isOffline) return
    const retry = () => {
      if (isConnected() && !ticketSync.state.get().tasks.has(ticketId)) void reload()
    }
    const stops = [onNetworkReport(retry)]
    if (!isMeanwhile) stops.push(ticketSync.state.subscribe(retry))
    return () => stops.forEach(stop => stop())
  }, [isOffline, isMeanwhile, ticketId, reload])

  // After a login over this page, what failed without a session is asked for again.
  const tryAgain = useEffectEvent(() => {
    if (status === 'failed') void reload()
  })
  useEffect(() => session.subscribe(() => tryAgain()), [])

  const [shown, setShown] = useState({ loaded, ticket: loaded?.ticket })
  if (shown.loaded !== loaded) setShown({ loaded, ticket: loaded?.ticket })

  return {
    ticket: shown.ticket,
    isOffline,
    status,
    failure: (error as ApiResult | undefined)?.msg,
    reload,
    /**
     * Shows at once what has been taken of the user's work, and then loads the ticket anew; also after a
     * refusal, which comes when others were faster. Lists hear of it.
     */
    renew(change: TicketChange = ticket => ticket): void {
      setShown(now => ({ ...now, ticket: now.ticket && change(now.ticket) }))
      void reload()
      emitAppEvent('dataChanged')
    },
  }
}

export type ShownTicket = ReturnType<typeof useTicket>
