/*
 * Draws a radio group each for colour scheme, language and text size. No choice is held in a
 * state: `now` is read from the running app, and a tap hands the name and value to `reloadWith`,
 * which puts them in the address. The page that loads from there then marks the new choice.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { getLanguage } from '@/app/core/texts/localization'
import { amStyleProxy, appTheme, isDarkMode } from '@/app/ui/theme/appTheme'
import { isTextLarge, reloadWith } from './address'

/**
 * Taken from the parameter of `reloadWith`, so a switch can't carry a name that the address code
 * doesn't accept.
 */
type Name = Parameters<typeof reloadWith>[0]

/** Each switch loads the page again: a phone, too, chooses these before the app starts. */
export function Switches() {
  return (
    <View style={styles.row}>
      <Switch name="scheme" now={isDarkMode() ? 'dark' : 'light'} labels={SCHEMES} />
      <Switch name="lang" now={getLanguage()} labels={LANGUAGES} />
      <Switch name="text" now={isTextLarge ? 'large' : 'normal'} labels={TEXT_SIZES} />
    </View>
  )
}

/**
 * In these records the keys are the values for the address, the texts only labels. Tapping `Dark`
 * writes `scheme=dark`; a key that never equals `now` would never be marked.
 */
const SCHEMES = { light: 'Light', dark: 'Dark' }
const LANGUAGES = { zh: '中文', en: 'English' }
/**
 * `large` must match the word that `isTextLarge` compares with; another value counts as normal
 * size.
 */
const TEXT_SIZES = { normal: 'A', large: 'A+' }

type Props = {
  readonly name: Name
  readonly now: string
  readonly labels: Readonly<Record<string, string>>
}

/**
 * Marks the option whose key equals `now`, and none if no key does. The chosen styles come last in
 * their arrays, so their colour and weight win. The labels refuse font scaling and so keep their
 * size when large text is on.
 */
function Switch({ name, now, labels }: Props) {
  return (
    <View role="radiogroup" aria-label={name} style={styles.choices}>
      {Object.entries(labels).map(([value, label]) => (
        <Pressable
          key={value}
          role="radio"
          aria-checked={value === now}
          style={[styles.choice, value === now && styles.chosen]}
          onPress={() => reloadWith(name, value)}
        >
          <Text allowFontScaling={false} style={[styles.text, value === now && styles.chosenText]}>
            {label}
          </Text>
        </Pressable>
      ))}
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      gap: 8,
      padding: 12,
      paddingBottom: 0,
      backgroundColor: appTheme.vhBgContainer,
    },
    choices: {
      flexDirection: 'row',
      padding: 2,
      borderRadius: 8,
      backgroundColor: appTheme.vhFill3,
    },
    choice: { minWidth: 44, minHeight: 44, paddingHorizontal: 10, justifyContent: 'center' },
    chosen: { borderRadius: 6, backgroundColor: appTheme.vhBgContainer },
    text: { fontSize: 13, textAlign: 'center', color: appTheme.vhTextSecondary },
    chosenText: { fontWeight: 'bold', color: appTheme.vhTextTitle },
  }),
)
