import { useRef, useState } from 'react'
import { StyleSheet, View, type GestureResponderEvent } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Props = {
  /** Stand above the letters. */
  readonly headings: readonly string[]
  /** Gets each heading or letter that the finger enters. */
  readonly onEntry: (entry: string) => void
}

const LETTERS = [...'#ABCDEFGHIJKLMNOPQRSTUVWXYZ']

/** Lies over the right edge of a long form, and jumps through it by touch. */
export function LetterIndexBar({ headings, onEntry }: Props) {
  const [height, setHeight] = useState(0)
  const entries = [...headings, ...LETTERS]
  const last = useRef<string>(undefined)
  const follow = ({ nativeEvent }: GestureResponderEvent) => {
    const entry = entries[Math.floor((nativeEvent.locationY / height) * entries.length)]
    if (!entry || entry === last.current) return
    last.current = entry
    onEntry(entry)
  }
  return (
    <View
      testID="lists.letters"
      // The places are counted from the bar itself, and not from the letter under the finger.
      pointerEvents="box-only"
      // For the finger alone: whoever listens to the screen goes from heading to heading.
      aria-hidden
      style={styles.bar}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      onStartShouldSetResponder={() => true}
      onMoveShouldSetResponder={() => true}
      onResponderGrant={event => {
        last.current = undefined
        follow(event)
      }}
      onResponderMove={follow}
    >
      {entries.map(entry => (
        <PlainText key={entry} maxFontSizeMultiplier={1} style={styles.entry}>
          {entry}
        </PlainText>
      ))}
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    bar: {
      position: 'absolute',
      top: 0,
      right: 0,
      bottom: 0,
      width: 32,
      justifyContent: 'space-around',
    },
    entry: { fontSize: 11, lineHeight: 13, textAlign: 'center', color: appTheme.vhTextSecondary },
  }),
)
