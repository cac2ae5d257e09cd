import { ScrollView, StyleSheet, View } from 'react-native'
import { AlarmSteps } from '@/app/alarms/detail/AlarmSteps'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { LabelledRow } from '@/app/ui/widgets/LabelledRow'
import { factsOf, stepsOf, tripOf } from './alarmFacts'
import type { OlderAlarm } from './olderAlarm'
import { TripDetails } from './TripDetails'

/** What is known of an alarm, and what has happened to it. */
export function AlarmPage({ alarm }: { readonly alarm: OlderAlarm }) {
  const trip = tripOf(alarm)
  return (
    <ScrollView>
      <View style={styles.card}>
        {factsOf(alarm).map(([label, text], index) => (
          <LabelledRow key={label} hasLine={index > 0} label={label} value={text} />
        ))}
        {trip.length > 0 && <TripDetails details={trip} />}
      </View>
      <AlarmSteps title="报警日志" steps={stepsOf(alarm)} />
    </ScrollView>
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
  }),
)
