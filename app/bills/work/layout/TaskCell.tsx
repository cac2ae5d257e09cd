/*
 * Draws the parts of a group of safety measures: its head with a coloured dot, and its steps, each
 * with optional buttons to edit it, add one beside it or remove it. A step changes nothing itself;
 * it reports the deed and its `place` through `onDeed`, and the owner of the list acts on it.
 * Leaving `onDeed` out gives the same cell for reading only.
 */
import { memo } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { colors } from '@/app/ui/theme/colors'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { SafetyMeasureItem } from '@/app/bills/data/workBill'
import { stepText } from '../safetyMeasures'

/**
 * `isDone` changes the colour of the dot and adds 已完成 straight after the name.
 */
type HeadProps = { readonly name: string; readonly isDone?: boolean }

/** What the steps below it are for. */
export const GroupHead = ({ name, isDone }: HeadProps) => (
  <View style={styles.head}>
    <View style={[styles.dot, isDone && styles.doneDot]} />
    <PlainText style={styles.name}>
      {name}
      {isDone && '已完成'}
    </PlainText>
  </View>
)

export type StepDeed = 'edit' | 'beside' | 'remove'

type Props = {
  /**
   * `number` is only for the text shown, while `place` goes into `onDeed` and the test id.
   * Swapping them would change the wrong step in every group that does not start the list.
   */
  readonly step: SafetyMeasureItem
  /** Within its group, from 1 on. */
  readonly number: number
  /** Among all steps. */
  readonly place: number
  /** The last step of a group stays. */
  readonly isOnly?: boolean
  /** Without it, the step is read. */
  readonly onDeed?: (deed: StepDeed, place: number) => void
}

/**
 * Deed, icon and key of the spoken label, in the order the buttons appear. `as const` keeps the
 * literal types, so that `deed` fits `StepDeed`.
 */
const DEEDS = [
  ['edit', 'icon_edit_pencil', 'app_edit'],
  ['beside', 'icon_add', 'app_add'],
  ['remove', 'icon_del', 'app_delete'],
] as const

/**
 * `memo` compares props by identity, so a cell is skipped only if `step` and `onDeed` are the same
 * objects as before. That is why `onDeed` takes the place as an argument: one function serves all
 * steps, and no closure per step is needed.
 */
export const TaskCell = memo(function TaskCell({ step, number, place, isOnly, onDeed }: Props) {
  return (
    <View style={styles.step}>
      <PlainText style={styles.text}>{stepText(step, number)}</PlainText>
      {onDeed && (
        <View style={styles.deeds}>
          {DEEDS.map(([deed, icon, label]) => {
            // The button of a lone step stays in the row, disabled and without its icon, so the
            // other buttons keep their position from step to step.
            const isMissing = deed === 'remove' && isOnly
            return (
              <Pressable
                key={deed}
                testID={`bills.measure.${place}.${deed}`}
                accessibilityRole="button"
                accessibilityLabel={localStr(label)}
                disabled={isMissing}
                hitSlop={{ top: 2, bottom: 2 }}
                style={styles.deed}
                onPress={() => onDeed(deed, place)}
              >
                {!isMissing && <FontIcon type={icon} size={14} color={colors.GREEN} />}
              </Pressable>
            )
          })}
        </View>
      )}
    </View>
  )
})

/**
 * A deed is at least 40 high and its `hitSlop` adds 2 above and below, which makes 44 to touch.
 * Steps are 4 apart, so the touch areas of neighbours meet without overlapping.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    head: { flexDirection: 'row', alignItems: 'center', gap: 6, marginBottom: 4 },
    dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: '#284e98' },
    doneDot: { backgroundColor: '#e69d0d' },
    name: { ...textRoles.note, flexShrink: 1, color: appTheme.vhTextPrimary },
    step: {
      flexDirection: 'row',
      alignItems: 'center',
      marginBottom: 4,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: appTheme.vhBorderBase,
      backgroundColor: appTheme.vhBgLayout,
    },
    text: { ...textRoles.note, flex: 1, padding: 6, color: appTheme.vhTextTitle },
    deeds: {
      flexDirection: 'row',
      borderLeftWidth: StyleSheet.hairlineWidth,
      borderLeftColor: appTheme.vhBorderBase,
    },
    deed: { width: 32, minHeight: 40, alignItems: 'center', justifyContent: 'center' },
  }),
)
