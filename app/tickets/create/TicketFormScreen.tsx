import { localStr } from '@/app/core/texts/localization'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { NoticePage } from '@/app/ui/widgets/NoticePage'
import type { TicketSubject } from './ticketSubject'

/** Called once the form has closed. */
export type TicketFormEndings = {
  /** Gets the time when the work should begin. */
  readonly onSaved?: (startTime: string) => void
  readonly onDeleted?: () => void
}

export const TicketFormScreen = (props: SceneProps & TicketSubject & TicketFormEndings) => (
  <Screen {...props} title={localStr('lang_ticket_title_create')}>
    <NoticePage text={localStr('app_tab_not_built')} />
  </Screen>
)
