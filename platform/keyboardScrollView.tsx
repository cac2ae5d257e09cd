import { useCallback, useEffect, useRef, useState } from 'react'
import { Keyboard, Platform, ScrollView, View, type ScrollViewProps } from 'react-native'

/**
 * Keeps the field that is typed in clear of the keyboard. An iPhone's scroll view can do it alone;
 * on Android it has to end where the keyboard begins.
 */
export function KeyboardScrollView(props: ScrollViewProps) {
  const { box, covered, measure } = useCovered()
  return (
    <View ref={box} style={{ flex: 1, paddingBottom: covered }} onLayout={measure}>
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        alwaysBounceVertical={false}
        {...props}
      />
    </View>
  )
}

/** How much of a view lies below an Android keyboard, wherever in the window the view stands. */
function useCovered() {
  const box = useRef<View>(null)
  const [covered, setCovered] = useState(0)
  const measure = useCallback(() => {
    if (Platform.OS !== 'android') return
    const keyboard = Keyboard.metrics()
    if (!keyboard) return setCovered(0)
    box.current?.measureInWindow((_x, y, _width, height) =>
      setCovered(Math.max(0, y + height - keyboard.screenY)),
    )
  }, [])
  useEffect(() => {
    const events = (['keyboardDidShow', 'keyboardDidHide'] as const).map(name =>
      Keyboard.addListener(name, measure),
    )
    return () => events.forEach(event => event.remove())
  }, [measure])
  return { box, covered, measure }
}
