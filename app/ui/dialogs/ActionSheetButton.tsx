/*
 * Draws the cancel block of a sheet. A press only runs the callback, so hiding the sheet is up to
 * whoever passed it.
 */
import { Pressable, StyleSheet, View } from 'react-native'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { sheetStyles, type SheetStyles } from './sheetStyles'

type Props = {
  readonly text: string
  readonly onPress: () => void
  /**
   * Takes the place of the shared pair as a whole; nothing is merged from `sheetStyles`. Both
   * entries come after `layout` in the style lists, so they win where the two set the same thing.
   */
  readonly styles?: Pick<SheetStyles, 'button' | 'buttonText'>
}

/** The block below a sheet's card that cancels it. */
export function ActionSheetButton({ text, onPress, styles = sheetStyles }: Props) {
  return (
    <View style={layout.strip}>
      <Pressable testID="dialogs.sheet.cancel" accessibilityRole="button" onPress={onPress}>
        {({ pressed }) => (
          <View style={[layout.block, styles.button]}>
            <PlainText style={[layout.text, styles.buttonText, pressed && layout.pressed]}>
              {text}
            </PlainText>
          </View>
        )}
      </Pressable>
    </View>
  )
}

const layout = StyleSheet.create({
  strip: { paddingHorizontal: 10 },
  block: { justifyContent: 'center', minHeight: 55, marginBottom: 9 },
  text: { textAlign: 'center' },
  pressed: { opacity: 0.5 },
})
