/*
 * Shows the chosen circuits or crew of a bill as a row of chips and turns taps into requests to
 * change them. `CircuitChips` and `CrewChips` read their list from the bill at every render and
 * keep no copy, so a removal shows once the parent passes down a bill with the edit in it.
 * Removing a chip sends finished edits through `onEdit`; adding only calls `onAdd`, and the parent
 * decides what opens.
 */
import { Pressable, StyleSheet, View } from 'react-native'
import type { WorkBill } from '@/app/bills/data/workBill'
import { circuitText } from '@/app/bills/widgets/circuitText'
import { localStr } from '@/app/core/texts/localization'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { crewOf } from '../jobBillKeys'
import { circuitsOf, withCircuits } from '../safetyMeasures'
import type { Edits } from '../workEdits'

type ChipsProps = {
  readonly texts: readonly string[]
  readonly label: string
  readonly onAdd: () => void
  /**
   * `place` is the index in `texts`, so a caller must build `texts` one for one, in order, from
   * the list it will cut.
   */
  readonly onRemove: (place: number) => void
}

/** What has been chosen, each with a cross; a tap anywhere else opens the list. */
const Chips = ({ texts, label, onAdd, onRemove }: ChipsProps) => (
  <View style={styles.box}>
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${label} ${texts.join('、') || '请选择'}`}
      hitSlop={4}
      style={({ pressed }) => [StyleSheet.absoluteFill, pressed && styles.pressed]}
      onPress={onAdd}
    />
    {texts.length === 0 && <PlainText style={styles.hint}>请选择</PlainText>}
    {texts.map((text, place) => (
      <View key={text} style={styles.chip}>
        <PlainText style={styles.text}>{text}</PlainText>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`${localStr('app_delete')} ${text}`}
          hitSlop={8}
          style={styles.cross}
          onPress={() => onRemove(place)}
        >
          <FontIcon type="icon_close" size={10} color={appTheme.vhTextDisabled} />
        </Pressable>
      </View>
    ))}
    {texts.length > 0 && (
      <View style={styles.add}>
        <FontIcon type="icon_add" size={14} color={appTheme.vhBrandNomarl} />
      </View>
    )}
  </View>
)

type Props = {
  readonly bill: WorkBill
  readonly onEdit: (edits: Edits) => void
  readonly onAdd: () => void
}

export function CircuitChips({ bill, onEdit, onAdd }: Props) {
  const circuits = circuitsOf(bill.circuitHierarchyName)
  return (
    <Chips
      label="回路"
      texts={circuits.map(circuitText)}
      onAdd={onAdd}
      onRemove={place => {
        // Cut by index, not by value: with circuits A, B, C and place 1, `others` is A, C and B
        // goes along as the circuit taken out. The `!` holds because `place` comes from mapping
        // this same list.
        const others = circuits.filter((_, index) => index !== place)
        onEdit(withCircuits(bill, others, true, circuits[place]!))
      }}
    />
  )
}

export function CrewChips({ bill, onEdit, onAdd }: Props) {
  // Removal sends the whole remaining crew, not the name taken out; after the last name that is an
  // empty array.
  const crew = crewOf(bill)
  return (
    <Chips
      label="工作班人员"
      texts={crew}
      onAdd={onAdd}
      onRemove={place => onEdit({ '2.key1': crew.filter((_, index) => index !== place) })}
    />
  )
}

/**
 * The tap area lies first in the box, so everything after it is drawn on top. `none` on the hint,
 * texts and plus sign, and `box-none` on the chip, let taps fall through to it; only the cross
 * keeps its own.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    box: {
      minHeight: 36,
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      gap: 6,
      padding: 6,
      borderWidth: 1,
      borderColor: appTheme.vhBorderBase,
    },
    pressed: { backgroundColor: appTheme.vhBgLayout },
    hint: { ...textRoles.body, color: appTheme.vhTextDisabled, pointerEvents: 'none' },
    chip: {
      maxWidth: '100%',
      minHeight: 28,
      flexDirection: 'row',
      alignItems: 'center',
      paddingLeft: 8,
      borderWidth: 1,
      borderColor: appTheme.vhBorderSplit,
      pointerEvents: 'box-none',
    },
    text: {
      ...textRoles.note,
      flexShrink: 1,
      color: appTheme.vhTextPrimary,
      pointerEvents: 'none',
    },
    cross: { minWidth: 28, minHeight: 28, alignItems: 'center', justifyContent: 'center' },
    add: { width: 28, alignItems: 'center', pointerEvents: 'none' },
  }),
)
