/*
 * Holds the text being typed and hands it over, trimmed, when the confirm button is pressed. The
 * props only supply starting values: they are copied into state, and copied again when `modalShow`
 * or `inputText` changes. A spacer under the box, as high as the keyboard demands, pushes the
 * centred box up.
 */
import { useRef, useState } from 'react'
import { Pressable, StyleSheet, Text, View, type TextInput } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy } from '@/app/ui/theme/appTheme'
import { schemeColor } from '@/app/ui/theme/schemeColor'
import { PlainTextInput } from '@/app/ui/widgets/PlainTextInput'
import { DialogButtons } from './DialogButtons'
import { DialogFrame } from './DialogFrame'
import { useKeyboardLift } from './useKeyboardLift'

type Props<Type> = {
  /** An owner that draws the dialog only while it is needed can leave it out. */
  readonly modalShow?: boolean
  readonly title: string
  readonly hint?: string
  readonly inputText?: string
  /** Comes back with the text, so that one owner can tell several uses apart. */
  readonly type?: Type
  /**
   * Run by the cancel button alone. The frame gets no `onBack`, so the back button does not lead
   * here.
   */
  readonly onCancel?: () => void
  /**
   * The text has no blanks at its ends and is not empty, because the confirm button is disabled
   * until something else than blanks is typed.
   */
  readonly onClick?: (text: string, type: Type | undefined) => void
}

/** Asks for one line of text. Its owner hides it, in both callbacks. */
export function InputDialog<Type>(props: Props<Type>) {
  const { modalShow = true, title, hint, inputText = '', type, onCancel, onClick } = props
  // The props that the state below was last set from, kept to tell a real change from a mere
  // redraw.
  const [given, setGiven] = useState({ modalShow, inputText })
  const [isShown, setShown] = useState(modalShow)
  // Kept just as typed. Trimming here would take away the blank between two words before the
  // second one is begun.
  const [text, setText] = useState(inputText)
  const box = useRef<View>(null)
  const input = useRef<TextInput>(null)
  // The frame centres the box and the spacer together, so a spacer of 40 lifts the box by 20.
  const lift = useKeyboardLift(box)

  // Only a change starts anew: typed text has to survive an owner that merely draws again.
  if (given.modalShow !== modalShow || given.inputText !== inputText) {
    // Set during the render, so React draws again with the new values before the old ones reach
    // the screen. `given` has to be updated here too, or the condition would hold again on each
    // pass and the render would never settle.
    setGiven({ modalShow, inputText })
    setShown(modalShow)
    // Also runs on hiding, so what was typed is dropped then and the next opening begins with
    // `inputText`.
    setText(inputText)
  }

  const canConfirm = text.trim() !== ''
  // With `onClick`, the dialog stays open until its owner hides it. Without one it hides itself,
  // though `modalShow` may still be true; it then shows again only after one of the two watched
  // props has changed.
  const confirm = () => (onClick ? onClick(text.trim(), type) : setShown(false))

  return (
    // A phone brings its keyboard only once the window stands.
    <DialogFrame visible={isShown} onShow={() => input.current?.focus()}>
      <View ref={box} style={styles.box}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <View style={styles.inputRow}>
          <PlainTextInput
            ref={input}
            testID="dialogs.input.text"
            accessibilityLabel={title}
            style={styles.input}
            value={text}
            onChangeText={setText}
            placeholder={hint}
            placeholderTextColor={schemeColor('#d0d0d0', 'vhTextDisabled')}
            underlineColorAndroid="transparent"
            returnKeyType="done"
            returnKeyLabel="完成"
            enablesReturnKeyAutomatically
          />
          {text ? (
            <Pressable
              testID="dialogs.input.clear"
              accessibilityRole="button"
              accessibilityLabel={localStr('app_clear')}
              hitSlop={14}
              style={styles.clear}
              onPress={() => setText('')}
            >
              <FontIcon type="icon_close" color="white" size={10} />
            </Pressable>
          ) : null}
        </View>
        <View style={styles.gap} />
        <DialogButtons
          buttons={[
            { text: '取消', onPress: onCancel },
            { text: '完成', onPress: confirm, isDisabled: !canConfirm },
          ]}
          look={styles}
        />
      </View>
      <View style={{ height: lift }} />
    </DialogFrame>
  )
}

/**
 * Handed whole to `DialogButtons` as its look, which finds only `button` here: a minimum height of
 * 47 in place of 44.
 */
const styles = amStyleProxy(() => {
  const line = schemeColor('#e6e6e6', 'vhBorderBase')
  const text = schemeColor('#333', 'vhTextTitle')
  return StyleSheet.create({
    box: {
      width: 270,
      minHeight: 170,
      borderRadius: 4,
      overflow: 'hidden',
      backgroundColor: schemeColor('white', 'vhBgElevated'),
    },
    title: {
      marginTop: 20,
      marginHorizontal: 20,
      fontSize: 18,
      fontWeight: 'bold',
      textAlign: 'center',
      color: text,
    },
    inputRow: {
      flexDirection: 'row',
      alignItems: 'center',
      minHeight: 35,
      marginHorizontal: 20,
      marginVertical: 18,
      paddingHorizontal: 12,
      borderWidth: 1,
      borderRadius: 2,
      borderColor: line,
    },
    input: {
      flex: 1,
      minWidth: 0,
      padding: 0,
      fontSize: 14,
      color: text,
    },
    clear: {
      alignItems: 'center',
      justifyContent: 'center',
      width: 16,
      height: 16,
      marginLeft: 8,
      borderRadius: 8,
      backgroundColor: schemeColor('#c0c0c0', 'vhTextDisabled'),
    },
    gap: { flexGrow: 1 },
    button: { minHeight: 47 },
  })
})
