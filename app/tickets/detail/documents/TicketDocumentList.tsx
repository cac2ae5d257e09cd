import { StyleSheet, View } from 'react-native'
import type { TicketDocument } from '@/app/offline/records/ticketRecords'
import { Card } from '@/app/ui/widgets/Card'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { DocumentDownloadLink } from './DocumentDownloadLink'

/** The instructions, drawings and forms that came with the work. */
export const TicketDocumentList = ({
  documents,
}: {
  readonly documents: readonly TicketDocument[]
}) => (
  <Card title="作业文档" testID="order.documents">
    {documents.map((document, index) => (
      <View key={index} style={styles.row}>
        <FontIcon
          type="icon_document"
          size={16}
          color={appTheme.vhBrandNomarl}
          style={styles.icon}
        />
        <DocumentDownloadLink document={document} />
      </View>
    ))}
  </Card>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', columnGap: 8 },
  icon: { lineHeight: textRoles.body.lineHeight, marginVertical: 8 },
})
