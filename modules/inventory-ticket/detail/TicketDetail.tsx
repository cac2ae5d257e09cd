import { PicturesContext } from '@/app/media/cache/useCachedPicture'
import { Screen } from '@/app/ui/scene/Screen'
import type { SceneProps } from '@/app/ui/scene/scene'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { media } from '@/modules/inventory-ticket/service/media'
import { localStr } from '@/modules/inventory-ticket/texts/texts'
import { TicketPage } from './TicketPage'
import { useTicket } from './useTicket'

export type TicketDetailInputs = {
  readonly ticketId: string
  /** The devices to begin with: 0 all, or those of this result (`CHECK`). */
  readonly deviceTab?: number
}

/** One stocktaking, and the work on it. */
export function TicketDetail(props: SceneProps & TicketDetailInputs) {
  const { ticketId, deviceTab = 0, ...screen } = props
  const shown = useTicket(ticketId)
  const { ticket, status, failure, reload } = shown
  return (
    <PicturesContext value={media.pictures}>
      {ticket ? (
        <TicketPage {...screen} ticket={ticket} shown={shown} deviceTab={deviceTab} />
      ) : (
        <Screen {...screen} title={localStr('lang_ticket_detail')}>
          <NoContent status={status} failureText={failure} onRetry={() => void reload()} />
        </Screen>
      )}
    </PicturesContext>
  )
}
