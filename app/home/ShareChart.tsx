import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { colorAt } from '@/app/ui/charts/series'
import { RingChart } from '@/app/ui/charts/RingChart'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { EmptyView } from '@/app/ui/widgets/EmptyView'
import { PlainText } from '@/app/ui/widgets/PlainText'

/** A part of a whole. */
export type Share = {
  readonly name: string
  readonly value: number
  readonly unit?: string
  /** Left out, the share takes the palette's colour at its place. */
  readonly color?: string
}

type Props = {
  readonly shares: readonly Share[]
  /** Stands in the middle of the ring. */
  readonly total?: number
}

const FEW = 5
const MILLION = 1_000_000

const textOf = (value: number) =>
  value > MILLION ? `${(value / MILLION).toFixed(2)}M` : String(value)

/** Long numbers are written smaller, so that they stay inside the ring. */
const fitting = (total: number) => ({ fontSize: Math.min(16, 110 / String(total).length) })

/** A ring, and what its parts are; those beyond the fifth are named on request. */
export function ShareChart({ shares, total }: Props) {
  const [isLong, setLong] = useState(false)
  if (shares.length === 0) return <EmptyView />

  const slices = shares.map((share, index) => {
    // Of a whole that is 0, the last part stands back.
    const isPale = total === 0 && index === shares.length - 1
    return { ...share, color: isPale ? appTheme.vhDisabledBg : (share.color ?? colorAt(index)) }
  })
  return (
    <View style={[styles.row, isLong && styles.longRow]}>
      <View style={styles.legend}>
        {slices.slice(0, isLong ? undefined : FEW).map(({ name, value, unit, color }, index) => (
          <View key={index} style={styles.share}>
            <View style={[styles.dot, { backgroundColor: color }]} />
            {/* Whole: the names of kinds often differ in their last words alone. */}
            <PlainText style={styles.name}>{name || '-'}</PlainText>
            <PlainText style={styles.value}>{textOf(value)}</PlainText>
            {!!unit && (
              <PlainText numberOfLines={1} style={styles.unit}>
                {unit}
              </PlainText>
            )}
          </View>
        ))}
        {shares.length > FEW && !isLong && (
          <PlainText accessibilityRole="button" style={styles.more} onPress={() => setLong(true)}>
            {localStr('lang_pie_more')}
          </PlainText>
        )}
      </View>
      <RingChart slices={slices}>
        {total !== undefined && (
          <>
            <PlainText allowFontScaling={false} style={styles.all}>
              {localStr('全部')}
            </PlainText>
            <PlainText allowFontScaling={false} style={[styles.total, fitting(total)]}>
              {total}
            </PlainText>
          </>
        )}
      </RingChart>
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    // On a narrow phone the ring goes below.
    row: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 16,
    },
    longRow: { alignItems: 'flex-start' },
    legend: { flex: 1, minWidth: 150, gap: 8 },
    share: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    dot: { width: 8, height: 8, borderRadius: 4 },
    name: { ...textRoles.note, flex: 1, color: appTheme.vhTextPrimary },
    value: { ...textRoles.note, color: appTheme.vhTextTitle },
    unit: { ...textRoles.note, maxWidth: 40, color: appTheme.vhTextSecondary },
    more: { ...textRoles.note, paddingVertical: 4, color: appTheme.vhBrandNomarl },
    all: { fontSize: 12, color: appTheme.vhTextSecondary },
    total: { fontWeight: 'bold', color: appTheme.vhTextTitle },
  }),
)
