import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { useBackPress } from '@/app/ui/scene/useBackPress'
import { TopWindow } from '@/platform/topWindow'
import { DialogCentre } from './DialogCentre'
import { FadeOverlay } from './FadeOverlay'

type Props = {
  /** What a screen reader of the browser calls the window. */
  readonly label: string
  readonly onBack: () => void
  readonly children: ReactNode
}

/** A box above everything that is open, also above a panel or a sheet that stays open below it. */
export function TopDialog({ label, onBack, children }: Props) {
  useBackPress(true, onBack)
  return (
    <TopWindow label={label} onBack={onBack}>
      <FadeOverlay visible />
      <DialogCentre style={styles.room}>{children}</DialogCentre>
    </TopWindow>
  )
}

const styles = StyleSheet.create({
  // Above the dimming layer.
  room: { zIndex: 1000 },
})
