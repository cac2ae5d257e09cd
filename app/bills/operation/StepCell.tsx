import { memo } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { LabelCell } from '@/app/bills/shared/paper'
import { localStr } from '@/app/core/texts/localization'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { colors } from '@/app/ui/theme/colors'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { PlainTextInput } from '@/app/ui/widgets/PlainTextInput'
import type { StepLook } from './operationRules'

type NumberProps = { readonly place?: number }

/** The green number before a step; an empty row has none. */
export const StepNumber = memo(({ place }: NumberProps) => (
  <View style={styles.number}>
    <View style={StyleSheet.absoluteFill}>
      <LabelCell />
    </View>
    {place !== undefined && (
      <View style={styles.disc}>
        <PlainText maxFontSizeMultiplier={1} style={styles.digits}>
          {place + 1}
        </PlainText>
      </View>
    )}
  </View>
))
StepNumber.displayName = 'StepNumber'

/** A step is one line. Pasted ones stay apart, also the next: "QF1" and "2" must not become "QF12". */
const oneLine = (text: string): string => text.replace(/\s*\n\s*/g, ' ')

type Props = {
  readonly text: string
  readonly place: number
  readonly look: StepLook
  readonly onWrite: (place: number, text: string) => void
  readonly onAdd: (place: number) => void
  readonly onRemove: (place: number) => void
  readonly onTick: (place: number) => void
}

/** One step: to write, to read, or to tick when it is done. */
export const StepCell = memo(function StepCell({ text, place, look, ...does }: Props) {
  if (look === 'input') {
    return (
      <View style={styles.cell}>
        <View style={styles.writing}>
          {/* As high as its text: a field by itself shows one line, and nobody could read the step. */}
          <PlainText style={[styles.input, styles.hidden]} aria-hidden>
            {text || HINT}
          </PlainText>
          <PlainTextInput
            testID={`bills.step.${place}`}
            accessibilityLabel={`第${place + 1}条`}
            multiline
            submitBehavior="blurAndSubmit"
            scrollEnabled={false}
            placeholder={HINT}
            placeholderTextColor={appTheme.vhTextDisabled}
            value={text}
            onChangeText={typed => does.onWrite(place, oneLine(typed))}
            style={[styles.input, StyleSheet.absoluteFill]}
          />
        </View>
        <Pressable
          testID={`bills.step.${place}.add`}
          accessibilityRole="button"
          accessibilityLabel={localStr('app_add')}
          style={styles.icon}
          onPress={() => does.onAdd(place)}
        >
          <FontIcon type="icon_add2" size={22} color={colors.GREEN} />
        </Pressable>
        <Pressable
          testID={`bills.step.${place}.remove`}
          accessibilityRole="button"
          accessibilityLabel={localStr('app_delete')}
          style={styles.icon}
          onPress={() => does.onRemove(place)}
        >
          <FontIcon type="icon_del" size={20} color="#ff4d4d" />
        </Pressable>
      </View>
    )
  }
  return (
    <View style={styles.cell}>
      <PlainText style={[styles.text, look === 'done' && styles.doneText]}>{text}</PlainText>
      {look === 'done' && (
        <View style={styles.mark}>
          <FontIcon type="icon_success" size={18} color={colors.GREEN} />
          <PlainText style={styles.doneText}>已完成</PlainText>
        </View>
      )}
      {(look === 'next' || look === 'waiting') && (
        <Pressable
          testID={`bills.step.${place}.done`}
          accessibilityRole="button"
          disabled={look === 'waiting'}
          style={styles.tick}
          onPress={() => does.onTick(place)}
        >
          <PlainText style={look === 'next' ? styles.next : styles.waiting}>完成</PlainText>
        </Pressable>
      )}
    </View>
  )
})

const DISC = 22
const HINT = '请输入配置项'

const styles = amStyleProxy(() =>
  StyleSheet.create({
    number: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
    disc: {
      width: DISC,
      height: DISC,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: DISC / 2,
      backgroundColor: colors.GREEN,
    },
    digits: { fontSize: 12, color: appTheme.vhTextInverse },
    cell: { flex: 1, minHeight: 44, flexDirection: 'row', alignItems: 'center', paddingLeft: 8 },
    writing: { flex: 1 },
    input: {
      ...textRoles.body,
      paddingVertical: 10,
      paddingHorizontal: 0,
      textAlignVertical: 'top',
      color: appTheme.vhTextTitle,
    },
    hidden: { opacity: 0 },
    icon: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
    text: {
      ...textRoles.body,
      flex: 1,
      paddingVertical: 4,
      paddingRight: 8,
      color: appTheme.vhTextTitle,
    },
    doneText: { ...textRoles.body, color: appTheme.vhTextPrimary },
    mark: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 8 },
    tick: { minWidth: 56, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
    next: { ...textRoles.body, color: appTheme.vhBrandNomarl },
    waiting: { ...textRoles.body, color: appTheme.vhTextDisabled },
  }),
)
