import { useWindowDimensions, View } from 'react-native'
import { uploadBillSign } from '@/app/bills/data/billLists'
import { errorCode } from '@/app/core/common/actions'
import { useBusy } from '@/app/core/common/useBusy'
import { localStr } from '@/app/core/texts/localization'
import { SignatureForm } from '@/app/media/signature/SignatureForm'
import { ActionSheetModal } from '@/app/ui/dialogs/ActionSheetModal'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { toast } from '@/app/ui/dialogs/toast'
import { appTheme } from '@/app/ui/theme/appTheme'

type Props = {
  /** Who signs. */
  readonly hint?: string
  /** Takes the storage key of the signature. */
  readonly onSign: (key: string) => void
  /** Also called after a signature: the owner draws this to ask for one. */
  readonly onClose: () => void
}

/** Room for the buttons below the paper. */
const BUTTONS = 60

/** Somebody signs a bill, on paper of the shape that the bill has room for. */
export function BillSignature({ hint, onSign, onClose }: Props) {
  const { width } = useWindowDimensions()
  const { run } = useBusy<'send'>()

  const send = async (draw: () => Promise<string>) => {
    // The spinner of the page would turn below this window.
    const done = toast.showLoading(localStr('lang_loading_waiting'), true)
    try {
      const key = await uploadBillSign(await draw())
      onSign(key)
      onClose()
    } catch (error) {
      console.warn('A signature was not stored.', error)
      // The user hears of an ended session by itself.
      if (errorCode({ type: 'BILL_SIGN_UPLOAD_FAILURE', error }) === '401') return onClose()
      modalAlert.alert('', localStr('app_sign_failed'), [{ text: localStr('app_sign_done') }])
    } finally {
      done()
    }
  }

  return (
    <ActionSheetModal modalVisible onCancel={onClose}>
      <View style={[{ height: width / 3 + BUTTONS }, { backgroundColor: appTheme.vhBgContainer }]}>
        <SignatureForm hint={hint} onSign={draw => void run('send', () => send(draw))} />
      </View>
    </ActionSheetModal>
  )
}
