/*
 * Chooses the drawing for a widget by its kind and hands it the whole answer. Pictures, shares and
 * gauges are prepared here, the other forms in components of their own. Since parts of an answer
 * can be missing, each form reads what it needs with a fallback instead of failing.
 */
import { Image, StyleSheet, View } from 'react-native'
import { recordsIn } from '@/app/core/common/actions'
import { CacheableImage } from '@/app/media/cache/CacheableImage'
import { SemiCircleGauge } from '@/app/ui/charts/SemiCircleGauge'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { ShareChart } from '../ShareChart'
import { roundedValue, valueText, type Analysis } from './analysis'
import type { WidgetKind } from './dashboardRules'
import { GradeCard } from './GradeCard'
import { TargetCard } from './TargetCard'
import { TrendChart } from './TrendChart'
import { ValueCard } from './ValueCard'

type Props = { readonly analysis: Analysis }

const GRADED = '3'
const PERCENT = 100

function Picture({ analysis }: Props) {
  // A missing list becomes an empty one, as null cannot be destructured; picture is then
  // undefined.
  const [picture] = analysis.cardInfo?.dataConfig?.imgList ?? []
  // A thumbnail address is loaded directly; otherwise the picture's key goes to the cached image.
  return picture?.thumbUrl ? (
    <Image source={{ uri: picture.thumbUrl }} resizeMode="contain" style={styles.picture} />
  ) : (
    <View style={styles.picture}>
      <CacheableImage source={{ uri: picture?.key }} />
    </View>
  )
}

function Shares({ analysis }: Props) {
  // A share without a number counts as 0 and keeps its place in the list.
  const shares = recordsIn(analysis, 'series').map(({ name, value, uomName }) => ({
    name: name ?? '',
    value: roundedValue(value) ?? 0,
    unit: uomName ?? '',
  }))
  // Rounding after each step keeps binary fractions out of the total: 0.1 + 0.2 gives 0.3, not
  // 0.30000000000000004. The result is null only for a sum that is not finite.
  const total = shares.reduce((sum, { value }) => roundedValue(sum + value)!, 0)
  return <ShareChart shares={shares} total={total} />
}

/** On a scale up to the target, or to 100. */
function Gauge({ analysis: { series, originalData, cardInfo } }: Props) {
  const value = series?.[0]?.value ?? originalData?.value
  // The || matters: a target of 0 falls back to 100 just as a missing one does, so the division
  // below never has a zero under it. A value of 45 fills 0.45 of the gauge without a target, and
  // 0.75 with a target of 60.
  const top = roundedValue(cardInfo?.dataConfig?.targetValue) || PERCENT
  const unit = series?.[0]?.uomName ?? originalData?.uomName ?? ''
  return (
    <View style={styles.gauge}>
      <SemiCircleGauge value={(roundedValue(value) ?? 0) / top}>
        <PlainText style={styles.value}>{valueText(value) + unit}</PlainText>
      </SemiCircleGauge>
    </View>
  )
}

/** The answer to a widget's question, in the form that its dashboard asks for. */
export function WidgetView({ kind, analysis }: Props & { readonly kind: WidgetKind }) {
  switch (kind) {
    case 'img':
      return <Picture analysis={analysis} />
    case 'card': {
      const isGraded = analysis.cardInfo?.dataConfig?.cardType === GRADED
      return isGraded ? <GradeCard analysis={analysis} /> : <ValueCard analysis={analysis} />
    }
    case 'target':
      return <TargetCard analysis={analysis} />
    case 'cyclic':
    case 'pie':
      return <Shares analysis={analysis} />
    case 'guage':
      return <Gauge analysis={analysis} />
    // Lines, areas and columns come here, and so would a new kind without a case of its own.
    default:
      return <TrendChart analysis={analysis} kind={kind} />
  }
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    picture: { width: '100%', aspectRatio: 1 },
    gauge: { alignItems: 'center' },
    value: { ...textRoles.figure, color: appTheme.vhBrandNomarl },
  }),
)
