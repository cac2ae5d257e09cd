import { Pressable, StyleSheet, View } from 'react-native'
import type { AlarmRecord } from '@/app/alarms/alarmRecords'
import { isCommunication, locationOf, measuredOf } from '@/app/alarms/alarmRules'
import { LevelCircle } from '@/app/alarms/LevelCircle'
import { localStr } from '@/app/core/texts/localization'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { LabelledRow } from '@/app/ui/widgets/LabelledRow'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { devicesOf, type DeviceLink } from './deviceLinks'

type Props = {
  readonly alarm: AlarmRecord
  readonly duration: string
  readonly devicePress: (device: DeviceLink) => void
}

function Devices({ alarm, devicePress }: Omit<Props, 'duration'>) {
  const devices = devicesOf(alarm)
  if (devices.length === 0) return <PlainText>-</PlainText>
  return devices.map(({ id, name }) => (
    <Pressable
      key={`${id} ${name}`}
      testID={`alarm.device.${id}`}
      accessibilityRole={id === undefined ? 'text' : 'button'}
      disabled={id === undefined}
      style={styles.device}
      onPress={() => devicePress({ id, name })}
    >
      <PlainText style={styles.name}>{name}</PlainText>
      {id !== undefined && (
        <FontIcon type="icon_arrow_right" size={14} color={appTheme.vhTextSecondary} />
      )}
    </Pressable>
  ))
}

/** What is wrong, where, and since when. */
export function AlarmCard({ alarm, duration, devicePress }: Props) {
  const isOfConnection = isCommunication(alarm)
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <LevelCircle alarm={alarm} />
        <View style={styles.titles}>
          <PlainText style={isOfConnection ? styles.title : styles.kind}>
            {alarm.typeName || '-'}
          </PlainText>
          {!isOfConnection && <PlainText style={styles.title}>{measuredOf(alarm)}</PlainText>}
        </View>
      </View>
      <LabelledRow
        hasLine
        label={localStr(isOfConnection ? 'lang_alarm_device' : 'lang_alarm_info_device')}
      >
        <Devices alarm={alarm} devicePress={devicePress} />
      </LabelledRow>
      {!isOfConnection && (
        <LabelledRow
          hasLine
          label={localStr('lang_alarm_info_set_value')}
          value={alarm.thresholdValue ?? '-'}
        />
      )}
      <LabelledRow hasLine label={localStr('lang_alarm_info_duration')} value={duration} />
      {isOfConnection && (
        <LabelledRow
          hasLine
          label={localStr('lang_alarm_info_gateway')}
          value={alarm.gatewayName || '-'}
        />
      )}
      <LabelledRow
        hasLine
        label={localStr('lang_alarm_info_location')}
        value={locationOf(alarm, '-')}
      />
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    card: {
      margin: 12,
      paddingHorizontal: 16,
      borderRadius: 12,
      backgroundColor: appTheme.vhBgContainer,
    },
    head: { flexDirection: 'row', alignItems: 'center', paddingVertical: 16 },
    titles: { flex: 1, marginLeft: 12 },
    kind: { ...textRoles.body, color: appTheme.vhTextPrimary },
    title: { ...textRoles.heading, color: appTheme.vhTextTitle },
    name: { ...textRoles.body, flexShrink: 1, color: appTheme.vhTextTitle },
    device: {
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      columnGap: 4,
      paddingHorizontal: 10,
      borderRadius: 4,
      backgroundColor: appTheme.vhFill3,
    },
  }),
)
