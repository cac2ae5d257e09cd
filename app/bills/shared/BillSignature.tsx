import { useRef } from 'react'
import { uploadBillSign } from '@/app/bills/data/billLists'
import { errorCode } from '@/app/core/common/actions'
import { localStr } from '@/app/core/texts/localization'
import { SignatureOverlay } from '@/app/media/signature/SignatureOverlay'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'

type Props = {
  /** Who signs. */
  readonly hint?: string
  /** Takes the storage key of the signature. */
  readonly onSign: (key: string) => void
  /** Also called after a signature: the owner draws this to ask for one. */
  readonly onClose: () => void
}

/** Somebody signs a bill, which stays in sight. */
export function BillSignature({ hint, onSign, onClose }: Props) {
  const stored = useRef<string>(undefined)

  const save = async (picture: string) => {
    try {
      stored.current = await uploadBillSign(picture)
      return true
    } catch (error) {
      console.warn('A signature was not stored.', error)
      // The user hears of an ended session by itself.
      if (errorCode({ type: 'BILL_SIGN_UPLOAD_FAILURE', error }) !== '401') {
        modalAlert.alert('', localStr('app_sign_failed'), [{ text: localStr('app_sign_done') }])
      }
      return false
    }
  }
  const close = () => {
    onClose()
    // Only now: what is sent next has a spinner of its own.
    if (stored.current) onSign(stored.current)
  }
  return <SignatureOverlay hint={hint} save={save} onClose={close} />
}
