import { Pressable, StyleSheet } from 'react-native'
import { extensionOf } from '@/app/media/attachments/fileTypes'
import { fileOfDocument } from '@/app/media/attachments/ticketDocuments'
import { useFileRow } from '@/app/media/attachments/useFileRow'
import type { TicketDocument } from '@/app/offline/records/ticketRecords'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { sizeText } from './sizeText'

type Props = {
  readonly document: TicketDocument
  /** In the place of its name and size. */
  readonly title?: string
}

/** Brings a document onto this phone at the first tap, and opens it. */
export function DocumentDownloadLink({ document, title }: Props) {
  const { DocumentName: name, DocumentId: id, Size: size } = document
  const { status, open } = useFileRow()
  const file = fileOfDocument(document)
  const text = title ?? (size ? `${name} (${sizeText(size)})` : name)
  if (!file) return <PlainText style={[styles.link, styles.text, styles.plain]}>{text}</PlainText>
  return (
    <Pressable
      testID={`order.document.${id}`}
      role="button"
      style={({ pressed }) => [styles.link, pressed && styles.pressed]}
      onPress={() => void open(file, extensionOf(name))}
    >
      <PlainText style={styles.text}>
        {text}
        {!!status.text && (
          <PlainText style={status.hasFailed ? styles.failure : styles.plain}>
            {`  ${status.text}`}
          </PlainText>
        )}
      </PlainText>
    </Pressable>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    link: { flex: 1, paddingVertical: 8 },
    pressed: { opacity: 0.5 },
    text: { ...textRoles.body, color: appTheme.vhBrandNomarl },
    plain: { color: appTheme.vhTextPrimary },
    failure: { color: appTheme.vhErrorNormal },
  }),
)
