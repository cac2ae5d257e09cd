import { useState } from 'react'
import { Pressable, StyleSheet, Text, View, type TextStyle, type ViewStyle } from 'react-native'
import { amStyleProxy } from '@/app/ui/theme/appTheme'
import { schemeColor } from '@/app/ui/theme/schemeColor'

type DialogButton = {
  readonly text: string
  readonly onPress?: () => void
  readonly textColor?: string
  readonly isDisabled?: boolean
  readonly testID?: string
}

/** Where a dialog has a height, lines or letters of its own. */
export type ButtonLook = { readonly button?: ViewStyle; readonly buttonText?: TextStyle }

type Props = { readonly buttons: readonly DialogButton[]; readonly look?: ButtonLook }

/** The foot of every dialog: buttons of one width, or one below the other where a label is long. */
export function DialogButtons({ buttons, look }: Props) {
  const [isColumn, setColumn] = useState(false)
  const minWidth = `${isColumn ? 100 : Math.floor(100 / buttons.length)}%` as const
  return (
    <View style={styles.row}>
      {buttons.map(({ text, onPress, textColor, isDisabled = false, testID }, index) => (
        <Pressable
          key={index}
          testID={testID ?? `dialogs.button.${index}`}
          accessibilityRole="button"
          disabled={isDisabled}
          style={[styles.button, look?.button, { minWidth }]}
          // One that found no room beside the others brings all of them below each other.
          onLayout={event => event.nativeEvent.layout.y > 0 && setColumn(true)}
          onPress={onPress}
        >
          {({ pressed }) => (
            <Text
              style={[
                styles.text,
                look?.buttonText,
                textColor ? { color: textColor } : null,
                isDisabled && styles.disabled,
                pressed && styles.pressed,
              ]}
            >
              {text}
            </Text>
          )}
        </Pressable>
      ))}
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    // The dialog cuts off what stands out: the line to the left of each first button.
    row: { flexDirection: 'row', flexWrap: 'wrap', marginLeft: -1 },
    button: {
      flexGrow: 1,
      maxWidth: '100%',
      minHeight: 44,
      paddingHorizontal: 8,
      paddingVertical: 4,
      alignItems: 'center',
      justifyContent: 'center',
      borderTopWidth: 1,
      borderLeftWidth: 1,
      borderColor: schemeColor('#e6e6e6', 'vhBorderBase'),
    },
    text: {
      fontSize: 17,
      fontWeight: 'bold',
      textAlign: 'center',
      color: schemeColor('#007aff', 'vhInfoNormal'),
    },
    disabled: { color: schemeColor('#c0c0c0', 'vhTextDisabled') },
    pressed: { opacity: 0.5 },
  }),
)
