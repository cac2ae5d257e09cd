/*
 * Draws one site of a ranking: a medal or a badge with its rank, then its name and its value with
 * the unit. The position in the list decides between medal and badge, while the number in the
 * badge is the rank from the service, so the two can differ when sites share a rank. The caller
 * looks up the unit's text and passes it in.
 */
import { Image, StyleSheet, View } from 'react-native'
import type { Id } from '@/app/core/common/id'
import { roundStored } from '@/app/ui/format/chartNumbers'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'

export type RankedSite = {
  /** Its rank; several sites can share one. */
  readonly index?: number | null
  readonly hierarchyName?: string | null
  readonly value?: number | null
  /** The id of the unit. */
  readonly uom?: Id | null
}

/**
 * The order matters: the position in the list is the index into this array.
 */
const MEDALS = [
  require('@/app/images/charts/rank1.png'),
  require('@/app/images/charts/rank2.png'),
  require('@/app/images/charts/rank3.png'),
]

/**
 * A missing value becomes a dash, while 0 stays a number. Going through `Number` drops trailing
 * zeros, so a rounded "3.50" would read 3.5.
 */
const textOf = (value: RankedSite['value']) =>
  value === null || value === undefined ? '-' : String(Number(roundStored(value, 2)))

/**
 * `place` counts from 0: places 0 to 2 get medals, and place 3 is the first with a badge.
 */
type Props = { readonly site: RankedSite; readonly place: number; readonly unit: string }

/** The first three places of the list have medals, whatever their ranks. */
export const RankRow = ({ site, place, unit }: Props) => (
  <View style={styles.row}>
    {place < MEDALS.length ? (
      <Image source={MEDALS[place]} accessible={false} style={styles.medal} />
    ) : (
      <View style={styles.badge}>
        <PlainText allowFontScaling={false} style={styles.rank}>
          {site.index}
        </PlainText>
      </View>
    )}
    <View style={styles.texts}>
      <PlainText style={styles.name}>{site.hierarchyName}</PlainText>
      <PlainText style={styles.value}>{`${textOf(site.value)} ${unit}`}</PlainText>
    </View>
  </View>
)

/**
 * Medal and badge are both 28 wide, so the names start at the same line in every row. A radius of
 * 14, half of that, makes the badge round.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 16 },
    medal: { width: 28, height: 28 },
    badge: {
      width: 28,
      height: 28,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 14,
      backgroundColor: appTheme.vhfill2,
    },
    rank: { fontSize: 13, fontStyle: 'italic', color: appTheme.vhTextSecondary },
    texts: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: 52,
      paddingVertical: 8,
      paddingRight: 16,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: appTheme.vhBorderSplit,
    },
    name: { ...textRoles.row, flex: 1, color: appTheme.vhTextTitle },
    value: { ...textRoles.body, textAlign: 'right', color: appTheme.vhTextPrimary },
  }),
)
