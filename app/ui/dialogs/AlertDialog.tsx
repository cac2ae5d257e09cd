/*
 * Puts an `AlertBox` into a dimmed dialog window and gives it its colours and fonts. The owner's
 * `modalShow` alone decides whether it shows: the frame gets no `onBack`, so the back button does
 * not close it.
 */
import { StyleSheet } from 'react-native'
import { amStyleProxy } from '@/app/ui/theme/appTheme'
import { schemeColor } from '@/app/ui/theme/schemeColor'
import { AlertBox } from './AlertBox'
import { DialogFrame } from './DialogFrame'

type Props = {
  readonly modalShow: boolean
  readonly title?: string
  readonly message?: string
  readonly buttons: readonly { readonly text: string; readonly textColor?: string }[]
  readonly onClick?: (index: number) => void
}

/** A confirmation that its owner shows, and hides again in `onClick`. */
export function AlertDialog({ modalShow, ...content }: Props) {
  return (
    <DialogFrame visible={modalShow}>
      <AlertBox {...content} look={styles} />
    </DialogFrame>
  )
}

/**
 * Passed whole as the box's look. Without a `buttonText`, labels keep the font and colour of
 * `DialogButtons`; `button` thins its lines from 1 to 0.5.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    title: { fontSize: 17, fontWeight: 'bold', color: schemeColor('#030303', 'vhTextTitle') },
    message: { fontSize: 13, color: schemeColor('#030303', 'vhTextPrimary') },
    button: {
      borderTopWidth: 0.5,
      borderLeftWidth: 0.5,
      borderTopColor: schemeColor('#4d4d4d', 'vhBorderBase'),
      borderLeftColor: schemeColor('#7d7d7d', 'vhBorderBase'),
    },
  }),
)
