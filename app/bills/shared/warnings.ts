import { localStr } from '@/app/core/texts/localization'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { toast } from '@/app/ui/dialogs/toast'

const SECONDS = 2

/** Why a tap does nothing yet. */
export const sayWhy = (text: string): void => toast.showInfo(text, undefined, SECONDS)

/** Others have changed the bill since the user read it: nothing was sent. */
export const sayOutdated = (): void => modalAlert.alert('', localStr('app_bill_outdated'))

export const sayFailed = (): void => modalAlert.alert('', localStr('app_save_failed'))

/** The source of a new bill has changed, or somebody else has made the new bill already. */
export const sayUndue = (): void => modalAlert.alert('', localStr('app_bill_undue'))

/** A voided bill takes those that it is linked with along. */
export const askBeforeVoiding = (onConfirm: () => void): void =>
  modalAlert.alert('', '作废后，关联的票将一并作废，确认作废？', [
    { text: '取消' },
    { text: '作废', onPress: onConfirm },
  ])
