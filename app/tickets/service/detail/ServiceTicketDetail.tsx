import { useEffect, useEffectEvent, useRef } from 'react'
import type { Id } from '@/app/core/common/id'
import { useIsConnected } from '@/app/core/session/reachability'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { ServiceTicketDetailView } from './ServiceTicketDetailView'
import { useServiceTicket } from './useServiceTicket'

export type ServiceTicketInputs = {
  readonly ticketId: Id
  /** The ticket has another status than when it was opened. */
  readonly onRefresh?: () => void
}

/** One logbook ticket, and the work on it, with and without a connection. */
export function ServiceTicketDetail(props: SceneProps & ServiceTicketInputs) {
  const { ticketId, onRefresh, ...screen } = props
  const shown = useServiceTicket(ticketId)
  const { ticket, status, failure, reload } = shown

  const tell = useEffectEvent(() => onRefresh?.())
  const told = useRef<number>(undefined)
  const now = ticket?.Status
  // Whoever opened the ticket could load nothing without a connection.
  const canRefresh = useIsConnected()
  useEffect(() => {
    if (now === undefined || !canRefresh) return
    if (told.current !== undefined && told.current !== now) tell()
    told.current = now
  }, [now, canRefresh])

  if (ticket) return <ServiceTicketDetailView {...screen} ticket={ticket} shown={shown} />
  return (
    <Screen {...screen} title="工单详情">
      <NoContent status={status} failureText={failure} onRetry={() => void reload()} />
    </Screen>
  )
}
