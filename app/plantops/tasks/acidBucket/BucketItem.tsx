/*
 * Draws one task of the list as a card: the device and its position with a status badge on top,
 * and the planned time of the change below. It keeps no state and gives the whole row back when
 * pressed, from which the list screen picks the detail screen. The badge is left out when the row
 * has no status text.
 */
import { Pressable, StyleSheet, View } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { shownTime } from '@/app/ui/format/shownTime'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { orDash } from '../../common/formSections'
import { positionText, type AcidBucketTask } from './bucketTask'

/**
 * `statusString` is worked out on the device: the list screen adds it to each task from `status`
 * before the rows get here.
 */
export type BucketListRow = AcidBucketTask & { readonly statusString: string }

/**
 * The row is an argument of `onPress`, so one function can serve all cards instead of one for
 * each.
 */
type Props = { readonly row: BucketListRow; readonly onPress: (row: BucketListRow) => void }

/** The change of one bucket in the list. */
export const BucketItem = ({ row, onPress }: Props) => (
  <Pressable
    testID={`bucket.row.${row.id}`}
    accessibilityRole="button"
    onPress={() => onPress(row)}
    style={({ pressed }) => [styles.card, pressed && styles.pressed]}
  >
    <View style={styles.top}>
      <View style={styles.place}>
        <PlainText numberOfLines={1} style={styles.name}>
          {orDash(row.deviceName)}
        </PlainText>
        <PlainText style={styles.position}>{positionText(row)}</PlainText>
      </View>
      {!!row.statusString && (
        <View style={styles.badge}>
          <PlainText style={styles.status}>{row.statusString}</PlainText>
        </View>
      )}
    </View>
    <View style={styles.bottom}>
      <PlainText style={styles.label}>计划更换 </PlainText>
      <PlainText style={styles.time}>{shownTime(row.planChangeTime, 'minute')}</PlainText>
    </View>
  </Pressable>
)

/**
 * The place takes at most 80% of the top line: of 300 points it gets up to 240, and 60 remain for
 * the badge with its margin. Within the place only the name shrinks, cut to one line, so a long
 * name does not push the position out.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    card: {
      marginTop: 10,
      marginHorizontal: 12,
      paddingHorizontal: 16,
      borderRadius: 8,
      backgroundColor: appTheme.vhBgContainer,
    },
    pressed: { opacity: 0.6 },
    top: {
      minHeight: 48,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: appTheme.vhBorderSplit,
    },
    place: { flexShrink: 1, maxWidth: '80%', flexDirection: 'row', alignItems: 'baseline' },
    name: { ...textRoles.heading, flexShrink: 1, color: appTheme.vhTextTitle },
    position: { ...textRoles.note, marginLeft: 2, color: appTheme.vhTextSecondary },
    badge: {
      marginLeft: 8,
      paddingHorizontal: 8,
      borderRadius: 4,
      backgroundColor: appTheme.vhInfoBg,
    },
    status: { ...textRoles.note, color: appTheme.vhBrandNomarl },
    bottom: {
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
    },
    label: { ...textRoles.body, color: appTheme.vhTextSecondary },
    time: { ...textRoles.body, fontWeight: 'bold', color: appTheme.vhTextPrimary },
  }),
)
