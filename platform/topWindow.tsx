import { useEffect, type ReactNode } from 'react'
import { Keyboard, Modal, Platform } from 'react-native'
import { FullWindowOverlay } from 'react-native-screens'

type Props = {
  /** What a screen reader of the browser calls the window. */
  readonly label: string
  readonly onBack: () => void
  readonly children: ReactNode
}

/** The keyboard of an iPhone lies above every view, so it has to go first. */
function IphoneTopWindow({ children }: { readonly children: ReactNode }) {
  useEffect(() => Keyboard.dismiss(), [])
  return <FullWindowOverlay>{children}</FullWindowOverlay>
}

/**
 * Stands above everything that is open, modals included. A modal opened last does that, but not on
 * iPhones: they don't present a second one from the same screen.
 */
export function TopWindow({ label, onBack, children }: Props) {
  if (Platform.OS === 'ios') return <IphoneTopWindow>{children}</IphoneTopWindow>
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      aria-label={label}
      onRequestClose={onBack}
    >
      {children}
    </Modal>
  )
}
