import { Pressable, StyleSheet } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Props = { readonly onPress: () => void }

/** Lies behind a row, and shows when the row is swiped open. */
export const SwipeDeleteButton = ({ onPress }: Props) => (
  <Pressable role="button" style={styles.button} onPress={onPress}>
    <PlainText style={styles.text}>{localStr('app_delete')}</PlainText>
  </Pressable>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    button: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: appTheme.vhErrorNormal,
    },
    text: { ...textRoles.row, color: 'white' },
  }),
)
