import { useRef, useState } from 'react'
import { Image, Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { ModalWindow } from '@/app/ui/dialogs/ModalWindow'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Props = {
  readonly label: string
  readonly options: readonly string[]
  readonly value: string | null | undefined
  readonly defaultText: string
  readonly listHeight: number
  /** How much higher than right below the field the list opens. */
  readonly shift?: number
  readonly onSelect: (index: number, text: string) => void
}

const WIDTH = 120
const MARGIN = 8

/** One out of a few short texts, which open below the field; above it, where the window ends. */
export function DropDown({ label, options, value, defaultText, listHeight, ...props }: Props) {
  const { shift = 0, onSelect } = props
  const field = useRef<View>(null)
  const { height } = useWindowDimensions()
  const [place, setPlace] = useState<{ readonly left: number; readonly top: number }>()
  const open = () =>
    field.current?.measureInWindow((left, top, _width, fieldHeight) => {
      const below = top + fieldHeight - shift
      const fits = below + listHeight + MARGIN <= height
      setPlace({ left, top: fits ? below : Math.max(MARGIN, top - listHeight + shift) })
    })
  const choose = (index: number, text: string) => {
    setPlace(undefined)
    onSelect(index, text)
  }

  return (
    <>
      <Pressable
        ref={field}
        accessibilityRole="button"
        accessibilityLabel={label}
        aria-expanded={!!place}
        onPress={open}
        style={styles.field}
      >
        <PlainText numberOfLines={2} style={[styles.text, !value && styles.prompt]}>
          {value || defaultText}
        </PlainText>
        <Image source={require('@/app/images/ovrum/airBottle/arrow_right.png')} />
      </Pressable>
      <ModalWindow
        testID="dropdown.window"
        visible={!!place}
        animationType="fade"
        onBack={() => setPlace(undefined)}
      >
        <Pressable
          testID="dropdown.outside"
          accessible={false}
          style={StyleSheet.absoluteFill}
          onPress={() => setPlace(undefined)}
        />
        <View style={[styles.list, place, { height: listHeight }]}>
          <ScrollView>
            {options.map((text, index) => (
              <Pressable
                key={index}
                accessibilityRole="button"
                aria-selected={text === value}
                onPress={() => choose(index, text)}
                style={({ pressed }) => [styles.option, pressed && styles.pressed]}
              >
                <PlainText
                  numberOfLines={2}
                  style={[styles.optionText, text === value && styles.chosen]}
                >
                  {text}
                </PlainText>
              </Pressable>
            ))}
          </ScrollView>
        </View>
      </ModalWindow>
    </>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    field: {
      width: WIDTH,
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'flex-end',
    },
    text: {
      ...textRoles.body,
      flexShrink: 1,
      marginRight: 4,
      textAlign: 'right',
      color: appTheme.vhTextTitle,
    },
    prompt: { color: appTheme.vhTextDisabled },
    list: {
      position: 'absolute',
      width: WIDTH,
      borderRadius: 6,
      backgroundColor: appTheme.vhBgElevated,
      boxShadow: '0 2px 12px rgba(0, 0, 0, 0.25)',
      overflow: 'hidden',
    },
    option: { height: 44, justifyContent: 'center', paddingHorizontal: 12 },
    pressed: { backgroundColor: appTheme.vhFill3 },
    optionText: { ...textRoles.body, color: appTheme.vhTextPrimary },
    chosen: { fontWeight: 'bold', color: appTheme.vhBrandNomarl },
  }),
)
