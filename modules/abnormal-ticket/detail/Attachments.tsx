import { Pressable, StyleSheet } from 'react-native'
import { openAttachment, type AttachmentItem } from '@/app/media/attachments/openAttachment'
import { useScene } from '@/app/ui/scene/scene'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Card } from '@/app/ui/widgets/Card'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'

/** The files that came with the ticket. */
export function Attachments({ items }: { readonly items: readonly AttachmentItem[] }) {
  const { navigation } = useScene()
  return (
    <Card title={localStr('lang_ticket_detail_attachments')}>
      {items.map(item => (
        <Pressable
          key={item.key}
          testID={`ticket.attachment.${item.key}`}
          role="button"
          style={styles.row}
          onPress={() => openAttachment(item, items, { navigation })}
        >
          <PlainText style={styles.name}>{item.name}</PlainText>
        </Pressable>
      ))}
    </Card>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: { minHeight: 40, justifyContent: 'center' },
    name: { ...textRoles.body, color: appTheme.vhBrandNomarl },
  }),
)
