/*
 * Shows the safety measures as a two-column table with one row per group: the steps asked for on
 * the left, their completion on the right. `groupsOf` cuts the flat list of steps into groups, and
 * each group remembers in `from` where it starts. Deeds on a step and the completion of a group
 * are reported upwards by index in that flat list, so the parent needs no knowledge of groups.
 * `mode` decides what can be pressed; the table itself keeps no state.
 */
import { memo, useMemo } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import type { SafetyMeasureItem } from '@/app/bills/data/workBill'
import { GREEN_GROUND } from '@/app/bills/shared/paper'
import { Table } from '@/app/bills/widgets/Table'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { groupsOf, type StepGroup } from '../safetyMeasures'
import { GroupHead, TaskCell, type StepDeed } from './TaskCell'

const Header = ({ text }: { readonly text: string }) => (
  <View style={styles.header}>
    <PlainText style={styles.headerText}>{text}</PlainText>
  </View>
)

type StepsProps = {
  readonly group: StepGroup
  readonly isDone?: boolean
  readonly onDeed?: (deed: StepDeed, place: number) => void
}

/**
 * Numbers restart in each group while places run on: a group with `from` 3 and two steps shows 1
 * and 2 but reports 3 and 4. The index will do as a key because the cells hold no state of their
 * own.
 */
const Steps = ({ group, isDone, onDeed }: StepsProps) => (
  <View style={styles.cell}>
    <GroupHead name={group.name} isDone={isDone} />
    {group.steps.map((step, index) => (
      <TaskCell
        key={index}
        step={step}
        number={index + 1}
        place={group.from + index}
        isOnly={group.steps.length === 1}
        onDeed={onDeed}
      />
    ))}
  </View>
)

type CompleteProps = { readonly group: StepGroup; readonly isReady: boolean; onPress: () => void }

/**
 * Drawn even when it cannot be pressed; `isReady` then switches both the touch and the colour.
 */
const Complete = ({ group, isReady, onPress }: CompleteProps) => (
  <Pressable
    testID={`bills.group.${group.from}.done`}
    accessibilityRole="button"
    accessibilityLabel={`完成 ${group.name}`}
    disabled={!isReady}
    style={({ pressed }) => [styles.complete, pressed && styles.pressed]}
    onPress={onPress}
  >
    <PlainText style={[styles.completeText, isReady && styles.ready]}>完成</PlainText>
  </Pressable>
)

type Props = {
  readonly steps: readonly SafetyMeasureItem[]
  /** `doing`: they are being put in place; `blocked` while circuits are yet to be switched. */
  readonly mode: 'edit' | 'doing' | 'blocked' | 'read'
  /**
   * Reaches the steps only in `edit` mode. Keep this function and `onComplete` stable between
   * renders, or `memo` has no effect.
   */
  readonly onDeed: (deed: StepDeed, place: number) => void
  /** `from` is the index of the group's first step. */
  readonly onComplete: (from: number) => void
}

/** What the issuer asks for, on the left, and what is in place, on the right. */
export const TaskTable = memo(function TaskTable({ steps, mode, onDeed, onComplete }: Props) {
  // Grouped anew only when `steps` is another array, so a change must come as a new array;
  // altering the old one in place would not show.
  const groups = useMemo(() => groupsOf(steps), [steps])
  const right = (group: StepGroup) => {
    // Finished groups repeat their steps on the right in whatever mode, and without `onDeed`, so
    // they are only read there.
    if (group.progress === 'done') return <Steps key={`right ${group.from}`} group={group} isDone />
    if (mode !== 'doing' && mode !== 'blocked') return null
    // Groups are completed in order: only the one marked `next` can be pressed. In `blocked` mode
    // the button is still there, but grey for every group.
    const isReady = mode === 'doing' && group.progress === 'next'
    return (
      <Complete
        key={`right ${group.from}`}
        group={group}
        isReady={isReady}
        onPress={() => onComplete(group.from)}
      />
    )
  }
  // One pair of columns for the headers and one for each group: two groups give 6;6;6;6;6;6.
  // `Math.max` keeps a second row when there are no groups, for the blank cell that then fills the
  // table.
  return (
    <Table grid={`6;6${';6;6'.repeat(Math.max(groups.length, 1))}`}>
      <Header text="下列由工作票签发人填写" />
      <Header text="下列由工作许可人填写" />
      {groups.length === 0 ? (
        <View style={styles.nothing} />
      ) : (
        groups.flatMap(group => [
          <Steps
            key={`left ${group.from}`}
            group={group}
            onDeed={mode === 'edit' ? onDeed : undefined}
          />,
          right(group),
        ])
      )}
    </Table>
  )
})

/**
 * `nothing` gives the empty table a body 500 high, so that it does not shrink to its headers.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    header: {
      flex: 1,
      minHeight: 37,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: GREEN_GROUND,
    },
    headerText: { ...textRoles.body, color: appTheme.vhTextTitle },
    cell: { padding: 8, paddingBottom: 4 },
    nothing: { height: 500 },
    complete: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
    pressed: { opacity: 0.5 },
    completeText: { ...textRoles.body, color: appTheme.vhTextDisabled },
    ready: { color: appTheme.vhBrandNomarl },
  }),
)
