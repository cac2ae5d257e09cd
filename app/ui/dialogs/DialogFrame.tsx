import type { ReactNode } from 'react'
import { DialogCentre } from './DialogCentre'
import { DIM } from './FadeOverlay'
import { ModalWindow } from './ModalWindow'

type Props = {
  readonly visible: boolean
  readonly onShow?: () => void
  readonly children: ReactNode
}

/** A box in the middle of the dimmed screen. Only its owner closes it. */
export function DialogFrame({ visible, onShow, children }: Props) {
  return (
    <ModalWindow testID="dialogs.dialog" visible={visible} animationType="fade" onShow={onShow}>
      <DialogCentre style={{ backgroundColor: DIM }}>{children}</DialogCentre>
    </ModalWindow>
  )
}
