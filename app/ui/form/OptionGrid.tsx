import { memo } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'

type OptionProps = {
  readonly text: string
  readonly index: number
  readonly isChosen: boolean
  readonly onPress: (index: number) => void
  readonly testID: string
}

const LONG = 10

const Option = memo(function Option({ text, index, isChosen, onPress, testID }: OptionProps) {
  return (
    <Pressable
      testID={`${testID}.${index}`}
      accessibilityRole="checkbox"
      aria-checked={isChosen}
      hitSlop={{ top: 6, bottom: 6, left: 4, right: 4 }}
      style={[styles.option, isChosen && styles.chosen]}
      onPress={() => onPress(index)}
    >
      <PlainText
        numberOfLines={2}
        style={[styles.text, text.length > LONG && styles.long, isChosen && styles.chosenText]}
      >
        {text}
      </PlainText>
    </Pressable>
  )
})

type Props = {
  readonly title: string
  readonly options: readonly string[]
  /** Places in `options`, in the order of choosing. */
  readonly chosen: readonly number[]
  readonly onChange: (chosen: readonly number[]) => void
  readonly columns?: 2 | 3
  readonly testID: string
}

/** Any number of options, as filters offer them. */
export function OptionGrid({ title, options, chosen, onChange, columns = 3, testID }: Props) {
  const toggle = (index: number) => {
    const others = chosen.filter(each => each !== index)
    onChange(others.length < chosen.length ? others : [...chosen, index])
  }
  return (
    <View style={styles.group}>
      <PlainText style={styles.title}>{title}</PlainText>
      <View style={styles.grid}>
        {options.map((text, index) => (
          <View key={text} style={columns === 2 ? styles.half : styles.third}>
            <Option
              text={text}
              index={index}
              isChosen={chosen.includes(index)}
              onPress={toggle}
              testID={testID}
            />
          </View>
        ))}
      </View>
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    group: { marginTop: 20 },
    title: { marginBottom: 4, fontSize: 13, lineHeight: 20, color: appTheme.vhTextSecondary },
    grid: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -4 },
    half: { width: '50%', padding: 4 },
    third: { width: '33.333%', padding: 4 },
    option: {
      minHeight: 32,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: 4,
      borderRadius: 2,
      backgroundColor: appTheme.vhFill3,
    },
    chosen: { backgroundColor: appTheme.vhBrandBg },
    text: { fontSize: 13, lineHeight: 16, textAlign: 'center', color: appTheme.vhTextTitle },
    long: { fontSize: 12 },
    chosenText: { color: appTheme.vhBrandNomarl },
  }),
)
