import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { Outside } from '@/app/ui/dialogs/Outside'
import { useBackPress } from '@/app/ui/scene/useBackPress'
import { markUnsaved } from '@/app/ui/scene/unsavedWork'
import { askToLeave } from '@/app/ui/scene/useLeaveQuestion'
import { useSaveAndClose } from '@/app/ui/scene/useSaveAndClose'
import { SignatureForm } from './SignatureForm'
import type { SignatureInputs } from './SignaturePage'

type Props = SignatureInputs & { readonly onClose: () => void }

/** Below the paper. */
const BUTTONS = 60
/** The second of two quick taps is not for the buttons below the overlay. */
const SECOND_TAP = 400

/** Signing over the lower part of a dimmed screen, which stays as it is. Drawn while it is open. */
export function SignatureOverlay({ hint, save, onClose }: Props) {
  const { width, height } = useWindowDimensions()
  const [isSigned, setSigned] = useState(false)
  const saveAndClose = useSaveAndClose(() => setSigned(true))
  const close = useEffectEvent(onClose)
  useEffect(() => {
    if (!isSigned) return
    const timer = setTimeout(() => close(), SECOND_TAP)
    return () => clearTimeout(timer)
  }, [isSigned])
  const isSaving = useRef(false)
  const [isDrawn, setDrawn] = useState(false)
  useEffect(() => (isDrawn ? markUnsaved() : undefined), [isDrawn])
  const leave = () => (isDrawn ? askToLeave(onClose) : onClose())
  // What is on its way can't be taken back.
  useBackPress(true, () => {
    if (!isSaving.current && !isSigned) leave()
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
    <View style={styles.layer} accessibilityViewIsModal onAccessibilityEscape={leave}>
      <View style={[styles.fill, { pointerEvents: isSigned ? 'none' : 'auto' }]}>
        <Outside testID="signature.outside" onTouch={leave} />
        <View style={{ height: Math.max(width, height) / 3 + BUTTONS }}>
          <SignatureForm
            hint={hint}
            onDrawn={setDrawn}
            onSign={draw => void saveAndClose(() => send(draw))}
          />
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  layer: { ...StyleSheet.absoluteFill, backgroundColor: '#00000099' },
})
