import { localStr } from '@/app/core/texts/localization'
import { pushScene, type Navigation, type SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { NoticePage } from '@/app/ui/widgets/NoticePage'
import type { AbnormalTicket } from '@/modules/abnormal-ticket/records/records'

export type TicketFormInputs = {
  /** The ticket to change. */
  readonly ticket: AbnormalTicket
  /** Both are called once the form has closed itself. */
  readonly onSaved: () => void
  readonly onDeleted: () => void
}

const TicketForm = (screen: SceneProps & TicketFormInputs) => (
  <Screen {...screen} title={localStr('app_edit')}>
    <NoticePage text={localStr('app_tab_not_built')} />
  </Screen>
)

/** Changes a whole ticket, or deletes it. */
export const openTicketForm = (navigation: Navigation, passProps: TicketFormInputs): void =>
  pushScene(navigation, { id: 'ticket_edit', component: TicketForm, passProps })
