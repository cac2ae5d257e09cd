import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { appTheme } from '@/app/ui/theme/appTheme'
import { DIM } from './FadeOverlay'
import { ModalWindow } from './ModalWindow'

type Props = {
  readonly visible: boolean
  /** By a touch beside the panel, or the back button. */
  readonly onClose: () => void
  readonly children: ReactNode
}

/** A panel over the right four fifths of the dimmed screen, for a list's filter. */
export function SidePanel({ visible, onClose, children }: Props) {
  const { top, bottom } = useSafeAreaInsets()
  const ground = { paddingTop: top, paddingBottom: bottom, backgroundColor: appTheme.vhBgElevated }
  return (
    <ModalWindow testID="dialogs.panel" visible={visible} animationType="fade" onBack={onClose}>
      <View style={styles.screen} onAccessibilityEscape={onClose}>
        {/* Not a button: keyboards and screen readers should begin with the content. */}
        <View
          testID="dialogs.panel.outside"
          style={styles.outside}
          onStartShouldSetResponder={() => true}
          onResponderRelease={onClose}
        />
        <View style={[styles.panel, ground]}>{children}</View>
      </View>
    </ModalWindow>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, flexDirection: 'row', backgroundColor: DIM },
  outside: { flex: 1 },
  panel: { flex: 4 },
})
