import { useCallback } from 'react'
import { useSelector } from 'react-redux'
import { sameId, type Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import { useAnswer } from '@/app/core/common/useAnswer'
import { selectTickets } from '@/app/tickets/data/slices/ticketSlice'
import { useTicketReloads } from '@/app/tickets/detail/useTicketReloads'
import type { ServiceTicketRecord } from '@/app/tickets/service/model/serviceRecords'
import { readableFailure } from './serviceTicketRules'
import { loadServiceTicket } from './loadServiceTicket'

/** The ticket that the open screens are about, as the store holds it. */
export function useHeldTicket(ticketId: Id): ServiceTicketRecord | undefined {
  const { data } = useSelector(selectTickets).serviceTicket
  return data && sameId(data.Id, ticketId) ? (data as ServiceTicketRecord) : undefined
}

/** Loads a logbook ticket, and again when it may have changed. */
export function useServiceTicket(ticketId: Id) {
  const dispatch = useAppDispatch()
  const ask = useCallback(() => dispatch(loadServiceTicket(ticketId)), [dispatch, ticketId])
  const { status, reload } = useAnswer(ask)
  useTicketReloads({ status, reload })

  const { errorMessage } = useSelector(selectTickets).serviceTicket
  const ticket = useHeldTicket(ticketId)
  return {
    ticket,
    /** It is this phone's copy. */
    isOffline: ticket?.DownloadTime !== undefined,
    status,
    failure: readableFailure(errorMessage),
    reload,
  }
}

export type ShownServiceTicket = ReturnType<typeof useServiceTicket>
