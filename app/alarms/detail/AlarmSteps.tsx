import { StyleSheet, View } from 'react-native'
import { momentOf } from '@/app/alarms/alarmRules'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { AlarmStep } from './stepRules'

type StepProps = AlarmStep & { readonly isFirst: boolean; readonly isLast: boolean }

const AlarmStepItem = ({ title, time, isFirst, isLast }: StepProps) => (
  <View style={styles.step}>
    <View style={styles.rail}>
      <View style={[styles.line, isFirst && styles.noLine]} />
      <View style={styles.dot} />
      <View style={[styles.line, isLast && styles.noLine]} />
    </View>
    <View style={styles.texts}>
      <PlainText style={styles.title}>{title}</PlainText>
      <PlainText style={styles.time}>{momentOf(time)}</PlainText>
    </View>
  </View>
)

type Props = { readonly title?: string; readonly steps: readonly AlarmStep[] }

/** The dots of the steps, joined into one line. */
export const AlarmSteps = ({ title, steps }: Props) => (
  <View style={styles.card}>
    {title !== undefined && (
      <PlainText accessibilityRole="header" style={styles.heading}>
        {title}
      </PlainText>
    )}
    {steps.map((step, index) => (
      <AlarmStepItem
        key={index}
        {...step}
        isFirst={index === 0}
        isLast={index === steps.length - 1}
      />
    ))}
  </View>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    card: {
      marginHorizontal: 12,
      marginBottom: 12,
      paddingHorizontal: 16,
      borderRadius: 12,
      backgroundColor: appTheme.vhBgContainer,
    },
    heading: { ...textRoles.heading, paddingTop: 16, color: appTheme.vhTextTitle },
    step: { minHeight: 66, flexDirection: 'row' },
    rail: { width: 15, alignItems: 'center' },
    line: { flex: 1, width: 1, backgroundColor: appTheme.vhBorderBase },
    noLine: { backgroundColor: 'transparent' },
    dot: {
      width: 15,
      height: 15,
      borderWidth: 4,
      borderRadius: 8,
      borderColor: appTheme.vhBrandNomarl,
      backgroundColor: appTheme.vhBgContainer,
    },
    texts: { flex: 1, justifyContent: 'center', marginLeft: 12, paddingVertical: 8 },
    title: { ...textRoles.body, color: appTheme.vhTextTitle },
    time: { ...textRoles.note, color: appTheme.vhTextSecondary },
  }),
)
