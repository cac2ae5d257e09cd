import { Image, StyleSheet, TouchableOpacity, View } from 'react-native'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { PlainText } from './PlainText'
import type { ToolbarLook } from './toolbarLook'
import { spokenName, type ToolbarAction } from './toolbarRules'

type ContentProps = { readonly action: ToolbarAction; readonly look: ToolbarLook }

function Content({ action, look }: ContentProps) {
  const color = action.disable ? look.disabled : look.enabled
  if (action.iconType || action.icon) {
    const picture = (action.iconType && look.pictures[action.iconType]) ?? action.icon
    return <Image source={picture} tintColor={look.picture} style={styles.picture} />
  }
  if (action.isFontIcon) return <FontIcon type={action.type ?? ''} size={16} color={color} />
  return (
    <PlainText maxFontSizeMultiplier={2} style={[styles.title, { color }]}>
      {action.title}
    </PlainText>
  )
}

type Props = {
  readonly actions: readonly ToolbarAction[]
  readonly onActionSelected?: readonly ((action: ToolbarAction) => void)[]
  readonly look: ToolbarLook
}

export function ToolbarActions({ actions, onActionSelected, look }: Props) {
  return (
    <View style={styles.row}>
      {actions.map((action, index) => (
        <TouchableOpacity
          key={index}
          testID={action.testID ?? `toolbar.action.${index}`}
          accessibilityRole="button"
          accessibilityLabel={spokenName(action)}
          disabled={action.disable}
          onPress={() => onActionSelected?.[index]?.(action)}
          style={styles.cell}
        >
          <Content action={action} look={look} />
        </TouchableOpacity>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginHorizontal: 8 },
  cell: { minWidth: 44, paddingHorizontal: 8, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 18, height: 18 },
  title: { fontSize: 15, textAlign: 'right', marginRight: 8 },
})
