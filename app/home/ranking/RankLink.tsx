/*
 * A text link to the site ranking that leaves the navigation to its caller.
 */
import { StyleSheet } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'

export const RankLink = ({ onPress }: { readonly onPress: () => void }) => (
  <PlainText accessibilityRole="link" style={styles.link} onPress={onPress}>
    {`${localStr('站点排名')} >`}
  </PlainText>
)

/**
 * In a parent laid out as a row, the automatic left margin takes up the free width and pushes the
 * link to the right end.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    link: {
      ...textRoles.body,
      marginLeft: 'auto',
      paddingVertical: 8,
      color: appTheme.vhBrandNomarl,
    },
  }),
)
