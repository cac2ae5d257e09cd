import { StyleSheet, View } from 'react-native'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { LinkedText } from '@/app/ui/widgets/LinkedText'
import { settings } from '@/platform/settings'

const { warrantyUri } = settings
const TEXT =
  '感谢您参与扫码延保计划。此塔沃电气元器件的质保期将在塔沃电气承诺的标准产品质保期基础上延长6个月。' +
  (warrantyUri ? `塔沃电气承诺的标准质保期及其保内服务请点击查看：${warrantyUri}` : '')

export const WarrantyNotice = () => (
  <View style={styles.notice}>
    <FontIcon type="icon_info" size={16} color={appTheme.vhTextSecondary} />
    <LinkedText style={styles.text}>{TEXT}</LinkedText>
  </View>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    notice: { flexDirection: 'row', columnGap: 8, paddingVertical: 8 },
    text: { ...textRoles.note, flex: 1, color: appTheme.vhTextSecondary },
  }),
)
