import { useRef } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { Outside } from '@/app/ui/dialogs/Outside'
import { useBackPress } from '@/app/ui/scene/useBackPress'
import { useSaveAndClose } from '@/app/ui/scene/useSaveAndClose'
import { SignatureForm } from './SignatureForm'
import type { SignatureInputs } from './SignaturePage'

type Props = SignatureInputs & { readonly onClose: () => void }

/** Below the paper. */
const BUTTONS = 60

/** Signing over the lower part of a dimmed screen, which stays as it is. Drawn while it is open. */
export function SignatureOverlay({ hint, save, onClose }: Props) {
  const { width, height } = useWindowDimensions()
  const saveAndClose = useSaveAndClose(onClose)
  const isSaving = useRef(false)
  // What is on its way can't be taken back.
  useBackPress(true, () => {
    if (!isSaving.current) onClose()
  })
  const send = async (draw: () => Promise<string>) => {
    isSaving.current = true
    try {
      return await save(await draw())
    } finally {
      isSaving.current = false
    }
  }
  return (
    <View style={styles.layer} accessibilityViewIsModal onAccessibilityEscape={onClose}>
      <Outside testID="signature.outside" onTouch={onClose} />
      <View style={{ height: Math.max(width, height) / 3 + BUTTONS }}>
        <SignatureForm hint={hint} onSign={draw => void saveAndClose(() => send(draw))} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: '#00000099' },
})
