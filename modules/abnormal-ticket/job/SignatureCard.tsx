import { Pressable, StyleSheet, View } from 'react-native'
import { CacheableImage } from '@/app/media/cache/CacheableImage'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Card } from '@/app/ui/widgets/Card'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { SignInfo } from '@/app/offline/records/jobRecords'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'

type Props = { readonly signature?: SignInfo | null; readonly onPress: () => void }

/** The customer's signature; a new one takes its place. */
export const SignatureCard = ({ signature, onPress }: Props) => (
  <Card>
    <View style={styles.row}>
      <PlainText accessibilityRole="header" style={styles.title}>
        {localStr('lang_ticket_detail_customer_sign')}
      </PlainText>
      <Pressable
        testID="job.signature"
        role="button"
        aria-label={localStr('lang_ticket_detail_sign_tip')}
        style={styles.area}
        onPress={onPress}
      >
        {signature?.signFilePath ? (
          <CacheableImage source={{ uri: signature.signFilePath }} style={styles.picture} />
        ) : (
          <PlainText style={styles.tip}>{localStr('lang_ticket_detail_sign_tip')}</PlainText>
        )}
      </Pressable>
    </View>
  </Card>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
    title: { ...textRoles.heading, color: appTheme.vhTextTitle },
    area: { flex: 1, height: 80, justifyContent: 'center' },
    picture: { backgroundColor: 'white' },
    tip: { ...textRoles.body, textAlign: 'center', color: appTheme.vhBrandNomarl },
  }),
)
