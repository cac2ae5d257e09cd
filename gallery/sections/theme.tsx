import { StyleSheet, View } from 'react-native'
import { appTheme } from '@/app/ui/theme/appTheme'
import { colors } from '@/app/ui/theme/colors'
import { fixedTokens } from '@/app/ui/theme/fixedTokens'
import { schemeColors } from '@/app/ui/theme/schemeTokens'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { Entry, Section } from '../entry'
import { say } from '../samples'
import { Tile, Tiles } from '../Tiles'

type Tokens = readonly (readonly [name: string, value: string])[]

/** A token belongs to the first family that it fits. */
const FAMILIES = {
  'brand and states': /^vh(Primary|Brand|Success|Warning|Error|Info|Link|Hover|Disabled)/,
  text: /^vh(Text|Color|HeaderColor)/,
  'grounds, fills and borders': /^vh(Bg|ContentBg|HeaderBg|[Ff]ill|Border|Shadow)/,
  'vhOthers…': /^vhOthers/,
  hues: /^vh/,
}

const familyOf = (token: string) =>
  Object.entries(FAMILIES).find(([, pattern]) => pattern.test(token))?.[0]

/** Groups of older tokens show as "text.primary". */
const flat = (tokens: object, path = ''): Tokens =>
  Object.entries(tokens).flatMap(([name, value]) =>
    typeof value === 'object' ? flat(value, `${path}${name}.`) : [[path + name, value] as const],
  )

const swatches = (tokens: Tokens) => (
  <Tiles>
    {tokens.map(([name, value]) => (
      <Tile key={name} name={name} value={value}>
        <View style={[styles.swatch, { borderColor: appTheme.vhBorderBase }]}>
          <View style={[styles.color, { backgroundColor: value || undefined }]} />
        </View>
      </Tile>
    ))}
  </Tiles>
)

const schemeFamilies = () => {
  const tokens = flat(appTheme).filter(([name]) => Object.hasOwn(schemeColors, name))
  return Object.fromEntries(
    Object.keys(FAMILIES).map(family => [
      family,
      swatches(tokens.filter(([name]) => familyOf(name) === family)),
    ]),
  )
}

const isColor = (token: string) => Object.hasOwn({ ...schemeColors, ...fixedTokens }, token)
const sizes = () => flat(appTheme).filter(([name]) => !isColor(name.split('.')[0]!))

const sample = () =>
  say(
    'Transformer 2 reports 78 °C; its fan has been off since 06:40.',
    '2 号变压器温度 78 °C，风机自 06:40 起停转。',
  )

const entries: readonly Entry[] = [
  {
    name: 'textRoles',
    about: 'Sizes and line heights by what a text is for; the colour is the screen’s.',
    isWide: true,
    states: () =>
      Object.fromEntries(
        Object.entries(textRoles).map(([role, size]) => [
          `${role}: ${size.fontSize} / ${size.lineHeight}`,
          <PlainText key={role} style={[styles.sample, size, { color: appTheme.vhTextTitle }]}>
            {sample()}
          </PlainText>,
        ]),
      ),
  },
  {
    name: 'appTheme',
    about: 'Colours that follow the scheme. A tap copies the name.',
    isWide: true,
    states: schemeFamilies,
  },
  {
    name: 'appTheme: sizes',
    about: 'The same in both schemes.',
    isWide: true,
    states: () => (
      <Tiles>
        {sizes().map(([name, value]) => (
          <Tile key={name} name={name} value={value}>
            {null}
          </Tile>
        ))}
      </Tiles>
    ),
  },
  {
    name: 'appTheme: older tokens',
    about: 'Fixed colours that data and older screens name.',
    isWide: true,
    states: () => swatches(flat(fixedTokens)),
  },
  {
    name: 'colors',
    about: 'Fixed colours of the older screens.',
    isWide: true,
    states: () => swatches(flat(colors)),
  },
]

export const theme: Section = { name: 'Theme', folder: 'app/ui/theme', entries }

const styles = StyleSheet.create({
  // Half of the swatch lies on black, so that a see-through colour shows as one.
  swatch: { width: 56, height: 32, borderWidth: 1, borderRadius: 6, overflow: 'hidden' },
  color: { flex: 1 },
  sample: { marginHorizontal: 16 },
})
