import { localStr } from '@/app/core/texts/localization'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { toast } from '@/app/ui/dialogs/toast'
import type { Fault } from './ticketBody'

export const NOTICE_SECONDS = 3

/** Says what the form lacks. */
export function sayMissing(fault: Fault): void {
  if (fault === 'lang_ticket_valid_select_assets') modalAlert.alert('', localStr(fault))
  else toast.showInfo(localStr(fault), undefined, NOTICE_SECONDS)
}
