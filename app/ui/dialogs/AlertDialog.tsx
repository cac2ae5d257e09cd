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
      <AlertBox {...content} styles={styles} />
    </DialogFrame>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    box: { backgroundColor: schemeColor('white', 'vhBgElevated') },
    title: { fontSize: 17, color: schemeColor('#030303', 'vhTextTitle') },
    message: { fontSize: 13, color: schemeColor('#030303', 'vhTextPrimary') },
    buttonRow: { borderTopWidth: 0.5, borderColor: schemeColor('#4d4d4d', 'vhBorderBase') },
    nextButton: { borderLeftWidth: 0.5, borderColor: schemeColor('#7d7d7d', 'vhBorderBase') },
    buttonText: { fontSize: 17, color: schemeColor('#007aff', 'vhInfoNormal') },
  }),
)
