import { useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useEdges } from '@/platform/edges'
import { FadeOverlay } from './FadeOverlay'
import { ModalWindow } from './ModalWindow'
import { Outside } from './Outside'

type Props = {
  readonly modalVisible: boolean
  /** Without it, only the content can close the sheet. */
  readonly onCancel?: () => void
  readonly animationType?: 'slide' | 'fade'
  readonly children?: ReactNode
}

/** Content at the bottom of the dimmed screen. A touch above it, or the back button, cancels. */
export function ActionSheetModal({
  modalVisible,
  onCancel,
  animationType = 'slide',
  children,
}: Props) {
  const { left, right } = useEdges()
  // Most sheets never open: until then, their screens need not pay for them.
  const [isNeeded, setNeeded] = useState(modalVisible)
  if (modalVisible && !isNeeded) setNeeded(true)
  if (!isNeeded) return null
  return (
    <>
      <FadeOverlay visible={modalVisible} />
      <ModalWindow
        testID="dialogs.sheet"
        visible={modalVisible}
        animationType={animationType}
        onBack={onCancel}
      >
        <View
          style={[styles.column, { paddingLeft: left, paddingRight: right }]}
          onAccessibilityEscape={onCancel}
        >
          <Outside testID="dialogs.sheet.outside" onTouch={onCancel} />
          {children}
        </View>
      </ModalWindow>
    </>
  )
}

const styles = StyleSheet.create({
  column: { flex: 1, justifyContent: 'flex-end' },
})
