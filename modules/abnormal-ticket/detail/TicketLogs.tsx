import { Pressable, StyleSheet } from 'react-native'
import { PictureGrid } from '@/app/media/pictures/PictureGrid'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Card } from '@/app/ui/widgets/Card'
import { LinkedText } from '@/app/ui/widgets/LinkedText'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { AbnormalTicketLog } from '@/app/offline/records/abnormalTicketRecords'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'

type Props = {
  readonly logs: readonly AbnormalTicketLog[]
  /** Only for those who may change a log. */
  readonly onLongPress?: (log: AbnormalTicketLog) => void
}

export const TicketLogs = ({ logs, onLongPress }: Props) => (
  <Card title={`${localStr('lang_ticket_detail_log')}(${logs.length})`}>
    {logs.map(log => (
      <Pressable
        key={log.id}
        testID={`ticket.log.${log.id}`}
        disabled={!onLongPress}
        style={({ pressed }) => [styles.log, pressed && styles.pressed]}
        onLongPress={() => onLongPress?.(log)}
      >
        <LinkedText style={styles.text}>{log.content ?? ''}</LinkedText>
        <PictureGrid pictures={log.pictures} />
        <PlainText
          style={styles.note}
        >{`${log.userName ?? ''}  ${log.createTime ?? ''}`}</PlainText>
      </Pressable>
    ))}
  </Card>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    log: {
      paddingVertical: 12,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: appTheme.vhBorderSplit,
    },
    pressed: { opacity: 0.6 },
    text: { ...textRoles.body, color: appTheme.vhTextPrimary },
    note: { ...textRoles.note, marginTop: 8, color: appTheme.vhTextSecondary },
  }),
)
