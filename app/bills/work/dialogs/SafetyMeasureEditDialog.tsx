/*
 * Lets the user write the action, the circuits and the content of one step in a sheet, as a draft
 * that leaves only by the save button. The text fields and the circuit chips all write into one
 * state object, seeded from the given step. The trimmed texts are derived from it on each render
 * and decide whether saving is possible. Closing is up to the owner, since saving calls onSave and
 * nothing else.
 */
import { useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import type { SubstationCircuit } from '@/app/bills/data/billRecords'
import { BillButtons } from '@/app/bills/shared/BillButtons'
import { BillSheet } from '@/app/bills/widgets/BillSheet'
import { circuitText } from '@/app/bills/widgets/circuitText'
import { sameId } from '@/app/core/common/id'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { colors } from '@/app/ui/theme/colors'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { PlainTextInput } from '@/app/ui/widgets/PlainTextInput'
import { KeyboardScrollView } from '@/platform/keyboardScrollView'
import type { WrittenStep } from '../safetyMeasures'

type Props = {
  readonly step: WrittenStep
  /** The circuits of the bill, of which the step may name any. */
  readonly assets: readonly SubstationCircuit[]
  readonly onSave: (step: WrittenStep) => void
  readonly onCancel: () => void
}

const HEIGHT = 600

/** Writes one step of the safety measures. Its owner draws it to open it. */
export function SafetyMeasureEditDialog({ step, assets, onSave, onCancel }: Props) {
  // useState reads the step on the first draw only, so another step given to a mounted dialog
  // would not show; the owner has to take the dialog away in between.
  const [written, setWritten] = useState(step)
  const { circuits } = written
  // Trimmed beside the state and not in it: trimming while typing would eat the space between two
  // words. Two texts of mere blanks both become '' here, which leaves saving disabled even with
  // circuits chosen.
  const action = written.action.trim()
  const content = written.content.trim()

  const toggle = (circuit: SubstationCircuit) => {
    // Taking out the tapped id tells whether it was there. With 3 and 5 chosen, tapping 5 leaves
    // one of two, so the shorter list is kept; tapping 8 leaves both, so 8 is appended and the
    // list becomes 3, 5, 8.
    const others = circuits.filter(({ id }) => !sameId(id, circuit.id))
    const isChosen = others.length < circuits.length
    setWritten({ ...written, circuits: isChosen ? others : [...circuits, circuit] })
  }
  // Called as a function and not drawn as a component: a component defined anew on each render
  // would be mounted again at every letter, and the input would lose its focus.
  const field = (name: 'action' | 'content', label: string) => (
    <>
      <PlainText style={styles.label}>{label}</PlainText>
      <PlainTextInput
        testID={`bills.measure.${name}`}
        accessibilityLabel={label}
        placeholder="请输入"
        placeholderTextColor={appTheme.vhTextDisabled}
        autoCapitalize="none"
        value={written[name]}
        onChangeText={text => setWritten({ ...written, [name]: text })}
        style={styles.input}
      />
    </>
  )

  return (
    <BillSheet title="编辑安全措施" maxHeight={HEIGHT} onCancel={onCancel}>
      <View style={styles.body}>
        <KeyboardScrollView contentContainerStyle={styles.content}>
          {field('action', '动作')}
          <PlainText style={styles.label}>回路</PlainText>
          <View style={styles.chips}>
            {assets.map(circuit => {
              // Compared by id, as the step and the bill bring separate lists of circuits.
              const isChosen = circuits.some(({ id }) => sameId(id, circuit.id))
              return (
                <Pressable
                  key={String(circuit.id)}
                  role="checkbox"
                  aria-checked={isChosen}
                  style={[styles.chip, isChosen && styles.chosen]}
                  onPress={() => toggle(circuit)}
                >
                  <PlainText style={[styles.chipText, isChosen && styles.chosenText]}>
                    {circuitText(circuit)}
                  </PlainText>
                  {isChosen && <FontIcon type="icon_check" size={14} color={colors.GREEN} />}
                </Pressable>
              )
            })}
          </View>
          {field('content', '操作或检查内容')}
        </KeyboardScrollView>
      </View>
      <BillButtons
        buttons={[
          { title: '取消', isOutlined: true, onPress: onCancel },
          {
            title: '完成',
            isDisabled: !action && !content,
            // Just these three go back, though the step handed in by StepDialog carries the other
            // fields of its stored item too.
            onPress: () => onSave({ action, content, circuits }),
          },
        ]}
      />
    </BillSheet>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    body: { height: 320, flexShrink: 1 },
    content: { padding: 16, paddingTop: 4 },
    label: { ...textRoles.body, marginTop: 12, marginBottom: 4, color: appTheme.vhTextPrimary },
    input: {
      ...textRoles.body,
      minHeight: 44,
      paddingVertical: 8,
      paddingHorizontal: 12,
      borderWidth: 1,
      borderColor: appTheme.vhBorderBase,
      color: appTheme.vhTextTitle,
    },
    chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
    chip: {
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      paddingHorizontal: 12,
      borderWidth: 1,
      borderColor: appTheme.vhBorderBase,
    },
    chosen: { borderColor: appTheme.vhBrandNomarl },
    chipText: { ...textRoles.body, flexShrink: 1, color: appTheme.vhTextPrimary },
    chosenText: { color: appTheme.vhBrandNomarl },
  }),
)
