import { StyleSheet, View } from 'react-native'
import { configLevel } from '@/app/alarms/alarmRules'
import { STATUS } from '@/app/alarms/alarmRecords'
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
            <PlainText style={styles.device}>{alarm.DeviceName}</PlainText>
          </View>
        </View>
      )}
    </View>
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
    device: { ...textRoles.row, color: appTheme.vhTextInverse },
  }),
)
