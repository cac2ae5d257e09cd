import type { ReactNode } from 'react'
import { Modal } from 'react-native'
import { ToastLayer } from './ToastLayer'
import { useBackPress } from './useBackPress'

type Props = {
  readonly testID: string
  readonly visible: boolean
  readonly animationType: 'fade' | 'slide'
  /** Without it, the back button does nothing while the window is open. */
  readonly onBack?: () => void
  readonly onShow?: () => void
  readonly children: ReactNode
}

/** The window of every sheet and dialog. Toasts show in it while it is the last one opened. */
export function ModalWindow({ testID, visible, animationType, onBack, onShow, children }: Props) {
  useBackPress(visible, onBack)
  return (
    <Modal
      testID={testID}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      visible={visible}
      animationType={animationType}
      onRequestClose={onBack}
      onShow={onShow}
    >
      {children}
      {visible && <ToastLayer isInModal />}
    </Modal>
  )
}
