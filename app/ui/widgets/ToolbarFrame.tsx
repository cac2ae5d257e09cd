import { Image, StyleSheet, TouchableOpacity, useWindowDimensions, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { useEdges, useReach } from '@/platform/edges'
import { PlainText } from './PlainText'
import { ToolbarActions, type ToolbarAction } from './ToolbarActions'
import type { ToolbarLook } from './toolbarLook'

export type ToolbarContent = {
  readonly title?: string
  /** A text right after the title. */
  readonly titleSuffix?: string
  /** Makes the title pressable and shows an arrow behind it. */
  readonly titleClick?: () => void
  /**
   * 'back' and 'close' are pictures of the look; 'icon' is a fixed white glyph that ignores the
   * look's navigation colour. Without a value there is no button, just a margin of 16.
   */
  readonly navIcon?: 'back' | 'close' | 'icon'
  readonly onIconClicked?: () => void
  /**
   * Null or undefined leaves an empty space 38 wide. An empty array still counts as actions and
   * draws a row without buttons.
   */
  readonly actions?: readonly ToolbarAction[] | null
  /**
   * Moves the navigation and the title 46 to the right; it draws nothing itself.
   */
  readonly switchLogo?: boolean
}

type Props = ToolbarContent & { readonly look: ToolbarLook }

/**
 * The height below the top inset. The inset is added to both height and padding: with an inset of
 * 24 the bar is 80 high and its content still has 56.
 */
const HEIGHT = 56

function Navigation({ navIcon, onIconClicked, look }: Props) {
  // Without a size in the look the image gets no style and keeps the size of its own file.
  const size = look.navigationSize
  if (!navIcon) return <View style={styles.noNavigation} />
  return (
    <TouchableOpacity
      testID="toolbar.nav"
      accessibilityRole="button"
      accessibilityLabel={localStr(navIcon === 'close' ? 'app_close' : 'app_back')}
      onPress={() => onIconClicked?.()}
      style={styles.navigation}
    >
      {navIcon === 'icon' ? (
        <FontIcon type="left-square" size={22} color="#fff" />
      ) : (
        <Image
          source={look.pictures[navIcon]}
          tintColor={look.navigation}
          style={size ? { width: size, height: size } : undefined}
        />
      )}
    </TouchableOpacity>
  )
}

function Title({ title, titleSuffix, titleClick, look }: Props) {
  // A long title takes a second line, unless the phone's letters are too large for two.
  const lines = useWindowDimensions().fontScale > 1.2 ? 1 : 2
  // Both forms of the title share these texts. The title is a header only while it can't be
  // pressed; otherwise the touchable around it has the role of a button. The suffix keeps to one
  // line and doesn't shrink, so a long title gives way first.
  const texts = (
    <>
      <PlainText
        numberOfLines={lines}
        maxFontSizeMultiplier={2}
        accessibilityRole={titleClick ? undefined : 'header'}
        style={[styles.titleText, { color: look.title }]}
      >
        {title}
      </PlainText>
      {titleSuffix ? (
        <PlainText
          numberOfLines={1}
          maxFontSizeMultiplier={2}
          style={[styles.suffix, { color: look.suffix }]}
        >
          {titleSuffix}
        </PlainText>
      ) : null}
    </>
  )
  if (!titleClick) return <View style={styles.texts}>{texts}</View>
  return (
    <TouchableOpacity
      testID="toolbar.title"
      accessibilityRole="button"
      onPress={() => titleClick()}
      style={styles.texts}
    >
      {texts}
      <FontIcon type="icon_arrow_down" size={14} color={look.arrow} style={styles.arrow} />
    </TouchableOpacity>
  )
}

/** The bar at the top of a screen, for every kit: what differs between them comes with the look. */
export function ToolbarFrame(props: Props) {
  const { actions, look, switchLogo } = props
  const { top } = useEdges()
  const colors = { backgroundColor: look.background, borderBottomColor: look.border }
  // Later styles win, so the colours, height and top padding hold whatever useReach() brings
  // along.
  return (
    <View style={[styles.bar, useReach(), colors, { height: HEIGHT + top, paddingTop: top }]}>
      <View style={[styles.left, switchLogo && styles.logo]}>
        <Navigation {...props} />
        <View style={styles.title}>
          <Title {...props} />
        </View>
      </View>
      {actions ? (
        <ToolbarActions actions={actions} look={look} />
      ) : (
        <View style={styles.noActions} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', borderBottomWidth: 1 },
  left: { flex: 1, flexDirection: 'row' },
  logo: { paddingLeft: 46 },
  navigation: { minWidth: 44, paddingHorizontal: 16, justifyContent: 'center' },
  noNavigation: { marginLeft: 16 },
  title: { flex: 1, flexDirection: 'row', overflow: 'hidden' },
  texts: { flexShrink: 1, minWidth: 44, flexDirection: 'row', alignItems: 'center' },
  titleText: { flexShrink: 1, fontSize: 17, fontWeight: 'bold' },
  suffix: { flexShrink: 0, marginLeft: 4, fontSize: 15, textAlign: 'center' },
  arrow: { marginLeft: 6 },
  noActions: { width: 38 },
})
