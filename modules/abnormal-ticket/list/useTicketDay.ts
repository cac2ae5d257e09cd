import { useCallback, useEffect, useEffectEvent, useMemo, useSyncExternalStore } from 'react'
import { onAppEvent } from '@/app/core/common/appEvents'
import { locationFinder } from '@/app/core/common/locationPath'
import { useAnswer } from '@/app/core/common/useAnswer'
import { useIsConnected } from '@/app/core/session/reachability'
import type { AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'
import { session } from '@/modules/abnormal-ticket/service/session'
import { ticketService } from '@/modules/abnormal-ticket/service/ticketService'
import { findTickets, loadDay } from '@/modules/abnormal-ticket/work/dayList'
import { dataOf } from '@/modules/ticket-kit/service/dataOf'
import type { ApiResult } from '@/modules/ticket-kit/service/restClient'
import { queryOf, type AbnormalTicketFilter } from './ticketFilter'
import { useDayMarks } from './useDayMarks'

/** The service says with these that the user may not see the list. */
const NO_ACCESS: readonly unknown[] = ['401', '8']

const loadNodes = async () => dataOf(await ticketService.hierarchy()) ?? []

/** The tickets of a day, or of the day's filter, and the days that have any. */
export function useTicketDay(day: string, filter: AbnormalTicketFilter | null) {
  const isOnline = useIsConnected()
  const { customerId, tenantId } = useSyncExternalStore(session.subscribe, session.current)
  const owner = `${tenantId} ${customerId}`
  const { marked, show, mark, countAgain } = useDayMarks(isOnline, owner)

  const ask = useCallback(async (): Promise<readonly AbnormalTicket[]> => {
    const found = filter ? findTickets(queryOf(filter, day)) : loadDay(day)
    return dataOf(await found) ?? []
    // Another customer is another question.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [day, filter, owner])
  const answer = useAnswer(ask)
  const isMarked = !filter && !!answer.data?.length
  useEffect(() => {
    if (isMarked) mark(day)
  }, [isMarked, mark, day])

  // eslint-disable-next-line react-hooks/exhaustive-deps -- each customer has nodes of its own
  const askNodes = useCallback(() => loadNodes(), [owner])
  const nodes = useAnswer(askNodes)
  const pathOf = useMemo(() => {
    const namesOf = locationFinder(nodes.data ?? [])
    return (ticket: AbnormalTicket) => namesOf(ticket.objectId).join('/') || ticket.locationInfo
  }, [nodes.data])

  const { reload: reloadList } = answer
  const { status: nodeStatus, reload: reloadNodes } = nodes
  const reload = useCallback(() => {
    // What has failed before is asked for again with the list.
    if (nodeStatus === 'failed') void reloadNodes()
    countAgain()
    return reloadList()
  }, [nodeStatus, reloadNodes, countAgain, reloadList])

  // Without a connection, only the tickets that this phone holds can be opened.
  const leaveNetwork = useEffectEvent(() => void reloadList())
  useEffect(() => {
    if (!isOnline) leaveNetwork()
  }, [isOnline])

  const failure = answer.error as ApiResult | undefined
  return {
    tickets: answer.data,
    status: answer.status,
    failure: failure?.msg,
    isRefused: !filter && NO_ACCESS.includes(failure?.code),
    reload,
    pathOf,
    marked,
    show,
  }
}

/**
 * A new session cookie may bring rights that the last load lacked. The load that follows can bring
 * another cookie, and must not start itself again and again.
 */
export function useNewSession(isLoading: boolean, reload: () => void): void {
  useEffect(() => {
    let cookie = session.current().cookie
    return onAppEvent('TICKET_ABNORMAL_INIT_OK', () => {
      const now = session.current().cookie
      if (isLoading || now === cookie) return
      cookie = now
      reload()
    })
  }, [isLoading, reload])
}
