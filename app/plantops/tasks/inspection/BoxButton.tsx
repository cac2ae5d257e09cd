import { Pressable, StyleSheet } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { schemeColor } from '@/app/ui/theme/schemeColor'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Props = { readonly text: string; readonly onPress: () => void }

/** What can be done for a whole group, in the line of its title. */
export const BoxButton = ({ text, onPress }: Props) => (
  <Pressable
    accessibilityRole="button"
    hitSlop={8}
    onPress={onPress}
    style={({ pressed }) => [styles.box, pressed && styles.pressed]}
  >
    <PlainText style={styles.text}>{text}</PlainText>
  </Pressable>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    box: {
      marginRight: 8,
      paddingHorizontal: 8,
      paddingVertical: 4,
      borderRadius: 4,
      backgroundColor: schemeColor('#EFEFEF', 'vhFill3'),
    },
    pressed: { opacity: 0.6 },
    text: { fontSize: 14, lineHeight: 20, fontWeight: 'bold', color: appTheme.vhTextTitle },
  }),
)
