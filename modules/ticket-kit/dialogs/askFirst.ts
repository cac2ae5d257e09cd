import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { localStr } from '@/modules/ticket-kit/texts/kitTexts'

/** Does what cannot be taken back only when the user says so once more. */
export const askFirst = (question: string, yes: string, onYes: () => void): void =>
  modalAlert.alert(question, '', [
    { text: localStr('lang_ticket_filter_cancel') },
    { text: yes, onPress: onYes },
  ])
