import { StyleSheet, View } from 'react-native'
import type { InfoRow } from '@/app/assets/data/infoRows'
import { FontIcon, type IconName } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { callPhone } from './callPhone'

type Props = Pick<InfoRow, 'title' | 'name' | 'phone' | 'email'> & { readonly hasLine?: boolean }

const Way = ({ icon, children }: { icon: IconName; children: React.ReactNode }) => (
  <View style={styles.way}>
    <FontIcon type={icon} size={16} color={appTheme.vhTextSecondary} />
    {children}
  </View>
)

/** Somebody who can be asked: the name, the job, and how to reach them. */
export const ContactCard = ({ name, title, phone, email, hasLine }: Props) => (
  <View style={[styles.card, hasLine && styles.line]}>
    <PlainText style={styles.name}>{[name, title].filter(Boolean).join(' | ')}</PlainText>
    {phone ? (
      <Way icon="icon_phone">
        <PlainText role="link" style={styles.link} onPress={() => callPhone(phone)}>
          {phone}
        </PlainText>
      </Way>
    ) : null}
    {email ? (
      <Way icon="icon_mail">
        <PlainText selectable numberOfLines={1} style={styles.text}>
          {email}
        </PlainText>
      </Way>
    ) : null}
  </View>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    card: { paddingVertical: 12, rowGap: 8 },
    line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: appTheme.vhBorderSplit },
    name: { ...textRoles.row, color: appTheme.vhTextTitle },
    way: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
    link: { ...textRoles.body, color: appTheme.vhInfoNormal },
    text: { ...textRoles.body, flexShrink: 1, color: appTheme.vhTextPrimary },
  }),
)
