import { useCallback, useState } from 'react'
import { useAnswer } from '@/app/core/common/useAnswer'
import type { AbnormalTicket } from '@/modules/abnormal-ticket/records/records'
import { workOn } from '@/modules/abnormal-ticket/work/ticketWork'
import { dataOf } from '@/modules/ticket-kit/service/dataOf'
import type { ApiResult } from '@/modules/ticket-kit/service/restClient'

export type TicketChange = (ticket: AbnormalTicket) => AbnormalTicket
type Loaded = { readonly ticket?: AbnormalTicket; readonly isOffline: boolean }

/** A ticket as the service has it or, without a connection, this phone. */
export function useTicket(ticketId: string) {
  const ask = useCallback(async (): Promise<Loaded> => {
    const work = await workOn(ticketId)
    return { ticket: dataOf(await work.load(ticketId)), isOffline: work.isOffline }
  }, [ticketId])
  const { data: loaded, status, error, reload } = useAnswer(ask)
  const [shown, setShown] = useState({ loaded, ticket: loaded?.ticket })
  if (shown.loaded !== loaded) setShown({ loaded, ticket: loaded?.ticket })

  return {
    ticket: shown.ticket,
    isOffline: loaded?.isOffline ?? false,
    status,
    failure: (error as ApiResult | undefined)?.msg,
    reload,
    /** Shows at once what has been taken of the user's work, and then loads the ticket anew. */
    renew(change: TicketChange = ticket => ticket): void {
      setShown(now => ({ ...now, ticket: now.ticket && change(now.ticket) }))
      void reload()
    },
  }
}

export type ShownTicket = ReturnType<typeof useTicket>
