import { StyleSheet, View } from 'react-native'
import { FontIcon, type IconName } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Card } from '@/app/ui/widgets/Card'
import { PlainText } from '@/app/ui/widgets/PlainText'

/** One without a text is left out. */
type Line = { readonly icon?: IconName; readonly text?: string }

type Props = {
  readonly title?: string
  /** What kind of ticket it is. */
  readonly tag?: string
  readonly lines: readonly Line[]
}

/** What a ticket is about, where, when and who. */
export const TicketHeadCard = ({ title, tag, lines }: Props) => (
  <Card>
    <View style={styles.header}>
      <PlainText accessibilityRole="header" style={styles.title}>
        {title}
      </PlainText>
      {!!tag && <PlainText style={styles.tag}>{tag}</PlainText>}
    </View>
    {lines.map(({ icon, text }, index) =>
      text ? (
        <View key={index} style={styles.line}>
          {icon && (
            <FontIcon type={icon} size={14} color={appTheme.vhTextSecondary} style={styles.icon} />
          )}
          <PlainText style={styles.text}>{text}</PlainText>
        </View>
      ) : null,
    )}
  </Card>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    header: { flexDirection: 'row', alignItems: 'flex-start', marginBottom: 4 },
    title: { ...textRoles.heading, flex: 1, marginRight: 12, color: appTheme.vhTextTitle },
    tag: {
      ...textRoles.note,
      marginTop: 1,
      paddingHorizontal: 6,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: appTheme.vhBorderBase,
      color: appTheme.vhTextPrimary,
    },
    line: { flexDirection: 'row', marginTop: 4 },
    icon: { width: 20, lineHeight: textRoles.body.lineHeight },
    text: { ...textRoles.body, flexShrink: 1, color: appTheme.vhTextPrimary },
  }),
)
