import { Pressable, StyleSheet, View } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Props = { readonly isAllOpen: boolean; readonly onToggle: () => void }

export const FormHead = ({ isAllOpen, onToggle }: Props) => (
  <View style={styles.head}>
    <PlainText accessibilityRole="header" style={styles.title}>
      作业程序
    </PlainText>
    <Pressable testID="inspection.unfold" role="button" hitSlop={12} onPress={onToggle}>
      <PlainText style={styles.toggle}>{isAllOpen ? '全部折叠' : '全部展开'}</PlainText>
    </Pressable>
  </View>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    head: {
      flexDirection: 'row',
      alignItems: 'center',
      marginTop: 10,
      marginHorizontal: 10,
      padding: 16,
      borderTopLeftRadius: 12,
      borderTopRightRadius: 12,
      backgroundColor: appTheme.vhBgContainer,
    },
    title: { ...textRoles.heading, flex: 1, color: appTheme.vhTextTitle },
    toggle: { ...textRoles.body, color: appTheme.vhBrandNomarl },
  }),
)
