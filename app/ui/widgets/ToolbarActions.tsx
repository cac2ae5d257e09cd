/*
 * Draws the actions of a bar as a row of buttons, leaving out the ones that are not shown. For
 * each button a helper picks one of three forms: the label as text, a picture, or a glyph of the
 * icon font. Colours and the bar's own pictures come from the look that is handed in, so nothing
 * here depends on a kit.
 */
import { Image, StyleSheet, TouchableOpacity, View, type ImageSourcePropType } from 'react-native'
import { FontIcon, type IconName } from '@/app/ui/icons/FontIcon'
import { PlainText } from './PlainText'
import type { ToolbarLook, ToolbarPicture } from './toolbarLook'

export type ToolbarAction = {
  /** What the action does: its text, or with an icon, what a screen reader says. */
  readonly label: string
  /** A picture of the bar, a glyph of the icon font, or a picture of the screen's own. */
  readonly icon?: ToolbarPicture | IconName | ImageSourcePropType
  readonly onPress: () => void
  /** For instance, whether the user holds the right to it. */
  readonly isShown?: boolean
  readonly isDisabled?: boolean
  readonly testID?: string
}

type ContentProps = { readonly action: ToolbarAction; readonly look: ToolbarLook }

function Content({ action: { icon, label, isDisabled }, look }: ContentProps) {
  const color = isDisabled ? look.disabled : look.enabled
  if (!icon) {
    return (
      <PlainText maxFontSizeMultiplier={2} style={[styles.text, { color }]}>
        {label}
      </PlainText>
    )
  }
  // A string is first looked up among the look's pictures; one that is missing there is taken for
  // a glyph of the icon font. So 'share' becomes an image where the look has a picture for it, and
  // a glyph where it has none. Anything but a string is a picture already.
  const picture = typeof icon === 'string' ? look.pictures[icon as ToolbarPicture] : icon
  if (!picture) return <FontIcon type={icon as IconName} size={16} color={color} />
  return <Image source={picture} tintColor={look.picture} style={styles.picture} />
}

type Props = { readonly actions: readonly ToolbarAction[]; readonly look: ToolbarLook }

export function ToolbarActions({ actions, look }: Props) {
  return (
    <View style={styles.row}>
      {actions.map(action => {
        // An action that leaves out isShown is shown. The label is also the React key, so labels
        // within one bar have to differ.
        const { label, onPress, isShown = true, isDisabled, testID } = action
        if (!isShown) return null
        return (
          <TouchableOpacity
            key={label}
            testID={testID}
            accessibilityRole="button"
            accessibilityLabel={label}
            disabled={isDisabled}
            onPress={() => onPress()}
            style={styles.cell}
          >
            <Content action={action} look={look} />
          </TouchableOpacity>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginHorizontal: 8 },
  cell: { minWidth: 44, paddingHorizontal: 8, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 18, height: 18 },
  text: { fontSize: 15, textAlign: 'right', marginRight: 8 },
})
