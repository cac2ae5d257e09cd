import type { ReactNode } from 'react'
import { DialogCentre } from './DialogCentre'
import { DIM } from './FadeOverlay'
import { ModalWindow } from './ModalWindow'

type Props = {
  readonly visible: boolean
  readonly testID?: string
  /** Without it, only its owner closes the box. */
  readonly onBack?: () => void
  readonly onShow?: () => void
  readonly children: ReactNode
}

/** A box in the middle of the dimmed screen. */
export function DialogFrame({ testID = 'dialogs.dialog', children, ...props }: Props) {
  return (
    <ModalWindow testID={testID} animationType="fade" {...props}>
      <DialogCentre style={{ backgroundColor: DIM }}>{children}</DialogCentre>
    </ModalWindow>
  )
}
