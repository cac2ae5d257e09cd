import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { appTheme } from '@/app/ui/theme/appTheme'
import { useEdges } from '@/platform/edges'
import { DIM } from './FadeOverlay'
import { ModalWindow } from './ModalWindow'
import { Outside } from './Outside'

type Props = {
  readonly visible: boolean
  /** By a touch beside the panel, or the back button. */
  readonly onClose: () => void
  readonly children: ReactNode
}

/** A panel over the right four fifths of the dimmed screen, for a list's filter. */
export function SidePanel({ visible, onClose, children }: Props) {
  const { top, right, bottom } = useEdges()
  const room = { paddingTop: top, paddingRight: right, paddingBottom: bottom }
  return (
    <ModalWindow testID="dialogs.panel" visible={visible} animationType="fade" onBack={onClose}>
      <View style={styles.screen} onAccessibilityEscape={onClose}>
        <Outside testID="dialogs.panel.outside" onTouch={onClose} />
        <View style={[styles.panel, room, { backgroundColor: appTheme.vhBgElevated }]}>
          {children}
        </View>
      </View>
    </ModalWindow>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, flexDirection: 'row', backgroundColor: DIM },
  panel: { flex: 4 },
})
