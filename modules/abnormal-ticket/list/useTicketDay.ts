import {
  useCallback,
  useEffect,
  useEffectEvent,
  useMemo,
  useState,
  useSyncExternalStore,
} from 'react'
import { onAppEvent } from '@/app/core/common/appEvents'
import { locationFinder } from '@/app/core/common/locationPath'
import { useAnswer, type Show } from '@/app/core/common/useAnswer'
import { useIsConnected } from '@/app/core/session/reachability'
import type { AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'
import { session } from '@/modules/abnormal-ticket/service/session'
import { ticketService } from '@/modules/abnormal-ticket/service/ticketService'
import { findTickets, loadDay, type TicketDay } from '@/modules/abnormal-ticket/work/dayList'
import { dataOf } from '@/modules/ticket-kit/service/dataOf'
import type { ApiResult } from '@/modules/ticket-kit/service/restClient'
import { queryOf, type AbnormalTicketFilter } from './ticketFilter'
import { useDayMarks } from './useDayMarks'

/** The service says with these that the user may not see the list. */
const NO_ACCESS: readonly unknown[] = ['401', '8']

const loadNodes = async () => dataOf(await ticketService.hierarchy()) ?? []

/** The last answer, also while the next one is awaited. It does not count for another `owner`. */
function useLastWord(word: boolean | undefined, owner: string): boolean {
  const [last, setLast] = useState({ owner, word: false })
  const now = word ?? (last.owner === owner && last.word)
  if (last.owner !== owner || last.word !== now) setLast({ owner, word: now })
  return now
}

/** The tickets of a day, or of the day's filter, and the days that have any. */
export function useTicketDay(day: string, filter: AbnormalTicketFilter | null) {
  const isOnline = useIsConnected()
  const { customerId, tenantId } = useSyncExternalStore(session.subscribe, session.current)
  const owner = `${tenantId} ${customerId}`
  const { marked, show, mark, count } = useDayMarks(isOnline, owner)

  const ask = useCallback(
    async (show: Show<TicketDay>) =>
      dataOf(await (filter ? findTickets(queryOf(filter, day), show) : loadDay(day, show)))!,
    // Another customer is another question.
    // eslint-disable-next-line react-hooks/exhaustive-deps
    [day, filter, owner],
  )
  const answer = useAnswer(ask)
  const { tickets, isHeld = false } = answer.data ?? {}
  const isMarked = !filter && !!tickets?.length
  useEffect(() => {
    if (isMarked) mark(day)
    // The day has loaded, so the marks that failed before may load as well.
    void count()
  }, [isMarked, mark, day, count])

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
    void count()
    return reloadList()
  }, [nodeStatus, reloadNodes, count, reloadList])

  // Without a connection, only the tickets that this phone holds can be opened.
  const leaveNetwork = useEffectEvent(() => void reloadList())
  useEffect(() => {
    if (!isOnline) leaveNetwork()
  }, [isOnline])

  const failure = answer.error as ApiResult | undefined
  const isAnswered = answer.status === 'ready' ? !isHeld : typeof failure?.code === 'string'
  const isRefused = !filter && NO_ACCESS.includes(failure?.code)
  return {
    tickets,
    isHeld,
    status: answer.status,
    failure: failure?.msg,
    isRefused: useLastWord(isAnswered ? isRefused : undefined, owner),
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
