/*
 * Draws a search field with a clear button while there is text, and a cancel button when asked
 * for. The owner holds the text: changes go out through `onChangeText`, and a new `value` must
 * come back. A ref to the input serves to put the focus back after a clear.
 */
import { useRef } from 'react'
import {
  Pressable,
  StyleSheet,
  View,
  type ColorValue,
  type StyleProp,
  type TextInput,
  type TextStyle,
  type ViewStyle,
} from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { appTheme } from '@/app/ui/theme/appTheme'
import { colors } from '@/app/ui/theme/colors'
import { schemeColor } from '@/app/ui/theme/schemeColor'
import { PlainText } from './PlainText'
import { PlainTextInput } from './PlainTextInput'

type Props = {
  /** The owner keeps the text. */
  readonly value?: string
  /**
   * Serves as placeholder and as the field's name for screen readers.
   */
  readonly hint?: string
  readonly hintColor?: ColorValue
  readonly onChangeText?: (text: string) => void
  readonly onClear?: () => void
  readonly showCancel?: boolean
  readonly cancelText?: string
  readonly cancelStyle?: StyleProp<TextStyle>
  readonly onCancel?: () => void
  readonly style?: StyleProp<ViewStyle>
  readonly inputBg?: ColorValue
}

/**
 * A missing `value` becomes '', else the test for the clear button would take `undefined` for a
 * text.
 */
export function SearchBar({ value = '', hint, ...props }: Props) {
  // These defaults are worked out at each drawing, so that the colours can follow the scheme.
  const {
    hintColor = schemeColor('#bbb', 'vhTextDisabled'),
    inputBg = schemeColor('#f2f2f2', 'vhFill3'),
    cancelText = '取消',
  } = props
  const input = useRef<TextInput>(null)
  // Empties nothing by itself: the owner sets `value` to '' in `onClear`. The focus then goes to
  // the field, so that the user can type on.
  const clear = () => {
    props.onClear?.()
    input.current?.focus()
  }

  return (
    <View style={[styles.row, props.style]}>
      <View style={[styles.field, { backgroundColor: inputBg }]}>
        <FontIcon type="icon_search" size={15} color={colors.GRAY} />
        <PlainTextInput
          ref={input}
          role="searchbox"
          hitSlop={{ top: 6, bottom: 6 }}
          accessibilityLabel={hint || localStr('app_search')}
          style={[styles.input, { color: schemeColor(appTheme.text.primary, 'vhTextTitle') }]}
          value={value}
          placeholder={hint}
          placeholderTextColor={hintColor}
          onChangeText={props.onChangeText}
        />
        {value !== '' && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={localStr('app_clear')}
            hitSlop={15}
            onPress={clear}
          >
            <FontIcon type="icon_unselect" size={15} color={colors.GRAY} />
          </Pressable>
        )}
      </View>
      {props.showCancel && (
        <Pressable accessibilityRole="button" hitSlop={12} onPress={() => props.onCancel?.()}>
          <PlainText style={[styles.cancel, props.cancelStyle]}>{cancelText}</PlainText>
        </Pressable>
      )}
    </View>
  )
}

/**
 * Made once, when the module loads; colours that depend on the scheme are therefore passed while
 * drawing. The field is at least 32 high, so a radius of 16 rounds its ends fully, and the input's
 * hit slop of 6 on both sides asks for 32 + 6 + 6 = 44 to touch.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16, paddingVertical: 8 },
  field: {
    flex: 1,
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 16,
    paddingHorizontal: 12,
  },
  input: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    marginHorizontal: 8,
    padding: 0,
    fontSize: 15,
  },
  cancel: { fontSize: 16, color: colors.GREEN, marginLeft: 12 },
})
