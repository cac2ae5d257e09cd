import { StyleSheet, View } from 'react-native'
import { NetworkImage } from '@/app/media/cache/NetworkImage'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Card } from '@/app/ui/widgets/Card'
import { PlainText } from '@/app/ui/widgets/PlainText'

export type InfoRow = {
  readonly name: string
  readonly value?: string | null
  /** The storage key of a picture, which stands in place of the value. */
  readonly picture?: string
}

type Props = { readonly title?: string; readonly rows: readonly InfoRow[] }

const PICTURE = 300

/** What is known of something, a line each. Without any there is no card. */
export const InfoCard = ({ title, rows }: Props) =>
  rows.length > 0 && (
    <Card title={title}>
      {rows.map(({ name, value, picture }, index) => (
        <View key={index} style={[styles.row, index > 0 && styles.nextRow]}>
          <PlainText style={styles.name}>{name}</PlainText>
          {picture ? (
            <NetworkImage name={picture} width={PICTURE} height={PICTURE} />
          ) : (
            <PlainText selectable style={styles.value}>
              {value || '--'}
            </PlainText>
          )}
        </View>
      ))}
    </Card>
  )

const styles = amStyleProxy(() =>
  StyleSheet.create({
    // A picture stands below its name, where there is room for it.
    row: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'space-between',
      columnGap: 16,
      paddingVertical: 12,
    },
    nextRow: {
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: appTheme.vhBorderSplit,
    },
    name: { ...textRoles.body, maxWidth: 140, color: appTheme.vhTextSecondary },
    value: {
      ...textRoles.body,
      flex: 1,
      textAlign: 'right',
      color: appTheme.vhTextPrimary,
    },
  }),
)
