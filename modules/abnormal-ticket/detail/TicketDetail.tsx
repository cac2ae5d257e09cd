import { PicturesContext } from '@/app/media/cache/useCachedPicture'
import { Screen } from '@/app/ui/scene/Screen'
import type { SceneProps } from '@/app/ui/scene/scene'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { media } from '@/modules/abnormal-ticket/service/media'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { TicketPage } from './TicketPage'
import { useTicket } from './useTicket'

export type TicketDetailInputs = { readonly ticketId: string }

/** One ticket, and the work on it, with and without a connection. */
export function TicketDetail({ ticketId, ...screen }: SceneProps & TicketDetailInputs) {
  const shown = useTicket(ticketId)
  const { ticket, status, failure, reload } = shown
  return (
    <PicturesContext value={media.pictures}>
      {ticket ? (
        <TicketPage {...screen} ticket={ticket} shown={shown} />
      ) : (
        <Screen {...screen} title={localStr('lang_ticket_detail')}>
          <NoContent status={status} failureText={failure} onRetry={() => void reload()} />
        </Screen>
      )}
    </PicturesContext>
  )
}
