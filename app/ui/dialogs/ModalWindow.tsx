import type { ReactNode } from 'react'
import { Modal, type ModalProps } from 'react-native'
import { useBackPress } from '@/app/ui/scene/useBackPress'
import { AboveBar } from '@/platform/edges'
import { ToastLayer } from './ToastLayer'
import { useModalTurn } from './useModalTurn'

/** Unless told, an iPhone turns upright for each modal. */
const ORIENTATIONS: ModalProps['supportedOrientations'] = ['portrait', 'landscape']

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
  const isShown = useModalTurn(visible)
  useBackPress(visible, onBack)
  return (
    <Modal
      testID={testID}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      supportedOrientations={ORIENTATIONS}
      visible={isShown}
      animationType={animationType}
      onRequestClose={onBack}
      onShow={onShow}
    >
      <AboveBar value={false}>{children}</AboveBar>
      {isShown && <ToastLayer isInModal />}
    </Modal>
  )
}
