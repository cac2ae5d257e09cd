import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { toast } from '@/app/ui/dialogs/toast'

const NOTICE_SECONDS = 3.5

export const say = (text: string): void => toast.showInfo(text, undefined, NOTICE_SECONDS)
export const sayDone = (text: string): void => toast.showSuccess(text, undefined, NOTICE_SECONDS)

/** Goes on only when the user says so. */
export const ask = (
  question: string,
  no: string,
  yes: string,
  onYes: () => void,
  onNo?: () => void,
): void =>
  modalAlert.alert('', question, [
    { text: no, onPress: onNo },
    { text: yes, onPress: onYes },
  ])

/** The same for work that waits for the answer. */
export const isAgreed = (question: string, no: string, yes: string): Promise<boolean> =>
  new Promise(resolve =>
    ask(
      question,
      no,
      yes,
      () => resolve(true),
      () => resolve(false),
    ),
  )
