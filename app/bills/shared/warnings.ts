import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { toast } from '@/app/ui/dialogs/toast'

const SECONDS = 2

/** Why a tap does nothing yet. */
export const sayWhy = (text: string): void => toast.showInfo(text, undefined, SECONDS)

/** A voided bill takes those that it is linked with along. */
export const askBeforeVoiding = (onConfirm: () => void): void =>
  modalAlert.alert('', '作废后，关联的票将⼀并作废，确认作废？', [
    { text: '取消' },
    { text: '作废', onPress: onConfirm },
  ])
