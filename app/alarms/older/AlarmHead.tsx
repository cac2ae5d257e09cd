import { Pressable, StyleSheet, View } from 'react-native'
import { configLevel } from '@/app/alarms/alarmRules'
import { STATUS } from '@/app/alarms/alarmRecords'
import { placeOfNode } from '@/app/assets/detail/common/placeOfNode'
import { kindOf, openNode } from '@/app/assets/detail/openNode'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { useScene } from '@/app/ui/scene/scene'
import { trackOpening } from '@/app/ui/scene/trackOpening'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { Toolbar } from '@/app/ui/widgets/Toolbar'
import type { OlderAlarm } from './olderAlarm'

/** What is neither low nor middle is high. */
const lookOf = ({ Level, SecureTime }: OlderAlarm) =>
  configLevel({
    id: 0,
    level: Level === 1 || Level === 2 ? Level : 3,
    businessStatus: SecureTime ? STATUS.resolved : STATUS.active,
  })

type Props = { readonly alarm?: OlderAlarm; readonly onBack: () => void }

/** The bar and the alarm's name, in the colour of its level. What is over is grey. */
export function AlarmHead({ alarm, onBack }: Props) {
  const look = alarm && lookOf(alarm)
  const isActive = look && !alarm.SecureTime
  return (
    <View style={{ backgroundColor: isActive ? look.color : appTheme.vhTextSecondary }}>
      <Toolbar title="报警详情" navIcon="back" color="transparent" onIconClicked={onBack} />
      {look && (
        <View style={styles.alarm}>
          <View style={styles.ring}>
            <PlainText maxFontSizeMultiplier={1.3} style={styles.level}>
              {look.levelText}
            </PlainText>
          </View>
          <View style={styles.texts}>
            <PlainText numberOfLines={2} style={styles.code}>
              {alarm.Code}
            </PlainText>
            <Subject alarm={alarm} />
          </View>
        </View>
      )}
    </View>
  )
}

/** The name of what the alarm is about; older alarms know its node, which a tap opens. */
function Subject({ alarm: { DeviceName, AlarmHierarchy: node, Customer } }: { alarm: OlderAlarm }) {
  const { navigation } = useScene()
  const name = <PlainText style={styles.device}>{DeviceName || node?.Name || '-'}</PlainText>
  if (!node) return name
  const open = () => {
    const asset = { node, customerId: Customer?.Id, customerName: Customer?.Name }
    const trace = { from: '报警详情', asset_type: kindOf(node), ...placeOfNode(asset) }
    trackOpening(navigation, 'App_ViewAssetDetail', trace)
    openNode(navigation, asset)
  }
  return (
    <Pressable
      testID="alarms.node"
      accessibilityRole="button"
      style={({ pressed }) => [styles.link, pressed && styles.pressed]}
      onPress={open}
    >
      {name}
      <FontIcon type="arrow_right" size={16} color={appTheme.vhTextInverse} />
    </Pressable>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    alarm: { flexDirection: 'row', alignItems: 'center', padding: 16 },
    ring: {
      width: 52,
      height: 52,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 2,
      borderRadius: 26,
      borderColor: appTheme.vhTextInverse,
    },
    level: { ...textRoles.title, color: appTheme.vhTextInverse },
    texts: { flex: 1, marginLeft: 12 },
    code: { ...textRoles.title, color: appTheme.vhTextInverse },
    device: { ...textRoles.row, flexShrink: 1, color: appTheme.vhTextInverse },
    link: { minHeight: 32, flexDirection: 'row', alignItems: 'center', columnGap: 4 },
    pressed: { opacity: 0.6 },
  }),
)
