import { Pressable, StyleSheet, View } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Props<T> = {
  readonly label?: string
  readonly choices: readonly (readonly [value: T, text: string])[]
  readonly chosen?: T
  readonly onChange: (value: T) => void
  /** Each choice adds its value. */
  readonly testID: string
}

/** One out of a few, side by side. */
export const RadioChoices = <T extends string | number | boolean>(props: Props<T>) => (
  <View style={styles.row} role="radiogroup" aria-label={props.label}>
    {props.choices.map(([value, text]) => {
      const isChosen = value === props.chosen
      return (
        <Pressable
          key={text}
          testID={`${props.testID}.${value}`}
          role="radio"
          aria-checked={isChosen}
          style={styles.choice}
          onPress={() => props.onChange(value)}
        >
          <View style={[styles.ring, isChosen && styles.chosen]}>
            {isChosen && <View style={styles.dot} />}
          </View>
          <PlainText style={styles.text}>{text}</PlainText>
        </Pressable>
      )
    })}
  </View>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: { flexDirection: 'row' },
    choice: { flex: 1, minHeight: 44, flexDirection: 'row', alignItems: 'center', columnGap: 8 },
    ring: {
      width: 18,
      height: 18,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderRadius: 9,
      borderColor: appTheme.vhBorderBase,
    },
    chosen: { borderColor: appTheme.vhBrandNomarl },
    dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: appTheme.vhBrandNomarl },
    text: { ...textRoles.body, color: appTheme.vhTextPrimary },
  }),
)
