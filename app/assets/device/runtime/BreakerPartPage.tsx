/*
 * Shows one coil or the motor: its health index, a current and a time beside the recommended
 * ranges, and its operations. The part picks the wording from TEXTS and, together with the panel
 * type, the ranges. Each measured value is compared with its range, and the result only decides
 * the colour of its text.
 */
import { StyleSheet } from 'react-native'
import type { Measured, PartHealth } from '@/app/assets/data/slices/deviceBreakerHealth'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { LabelledRow } from '@/app/ui/widgets/LabelledRow'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { measuredText } from './breakerTexts'
import { HealthIndex } from './HealthIndex'
import { Operations } from './Operations'
import { isInRange, recommendedFor, type BreakerPart, type Range } from './recommendedRanges'

type Props = {
  readonly part: BreakerPart
  readonly health: PartHealth
  /** Undefined while nobody knows it: then no value has been looked at. */
  readonly panelType?: string | null
}

/**
 * Keyed by part, so a further BreakerPart needs an entry here before TEXTS[part] compiles.
 */
const TEXTS = {
  closingCoil: { title: '合闸线圈健康指数', current: '脱扣峰值电流', time: '合闸时间' },
  openingCoil: { title: '分闸线圈健康指数', current: '脱扣峰值电流', time: '分闸时间' },
  motor: { title: '储能电机健康指数', current: '储能工作电流', time: '储能时间' },
} as const

/** One part of a smart breaker, and how it does against what is recommended. */
export function BreakerPartPage({ part, health, panelType }: Props) {
  const texts = TEXTS[part]
  // May be undefined; then no range is shown and neither value is marked as bad.
  const ranges = recommendedFor(panelType, part)
  const { current, time, operations } = health
  // Three outcomes: an undefined panel type says that the advice is not loaded, a known range
  // gives its label, and no range gives undefined, which drops the brackets from the row. A label
  // of "1-2" reads "(推荐值：1-2)".
  const adviceOf = (range?: Range) =>
    panelType === undefined ? '推荐值尚未加载' : range && `推荐值：${range.label}`
  return (
    <>
      <HealthIndex title={texts.title} health={health} />
      <MeasuredRow
        label={texts.current}
        measured={current}
        advice={adviceOf(ranges?.current)}
        isGood={!current || !ranges || isInRange(current.value, ranges.current)}
      />
      <MeasuredRow
        label={texts.time}
        measured={time}
        advice={adviceOf(ranges?.time)}
        isGood={!ranges || isInRange(time?.value, ranges.time)}
      />
      <Operations operations={operations} />
    </>
  )
}

type RowProps = {
  readonly label: string
  readonly measured?: Measured
  readonly advice?: string
  readonly isGood: boolean
}

/**
 * The style for bad values comes last in the list, because its colour has to replace the normal
 * one.
 */
const MeasuredRow = ({ label, measured, advice, isGood }: RowProps) => (
  <LabelledRow hasLine label={label}>
    <PlainText style={[styles.value, !isGood && styles.bad]}>{measuredText(measured)}</PlainText>
    {advice && <PlainText style={styles.advice}>{`(${advice})`}</PlainText>}
  </LabelledRow>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    value: { ...textRoles.body, color: appTheme.vhTextTitle },
    bad: { color: appTheme.vhErrorNormal },
    advice: { ...textRoles.note, color: appTheme.vhTextSecondary },
  }),
)
