/*
 * Draws a row of equally wide tabs, each with a text and a line under it. It keeps no state: a
 * press only reports its index through `onClick`, and the mark moves once the owner passes a new
 * `currentIndex`. The caller's styles are laid over the built-in ones, except that the text colour
 * is settled here.
 */
import {
  Pressable,
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { colors } from '@/app/ui/theme/colors'
import { schemeColor } from '@/app/ui/theme/schemeColor'
import { PlainText } from './PlainText'

type Props = {
  readonly array: readonly string[]
  /**
   * An index outside `array` leaves all tabs unselected.
   */
  readonly currentIndex: number
  /**
   * Also called for the tab that is current already.
   */
  readonly onClick: (index: number) => void
  readonly barStyle?: StyleProp<ViewStyle>
  readonly itemStyle?: StyleProp<ViewStyle>
  /** A colour in it is that of the other tabs. */
  readonly styleBarItemText?: StyleProp<TextStyle>
  /**
   * Applied after the line's own colour, so a background set here shows under all tabs, selected
   * or not.
   */
  readonly styleBarLineItem?: StyleProp<ViewStyle>
}

/** The older tabs, all of one width; the screen keeps the current one. */
export function TabStrip({ array, currentIndex, onClick, ...style }: Props) {
  // The style may be a nested list, so it is flattened to find the colour that counts. That colour
  // is then set apart, as the selected tab must stay green.
  const otherColor = StyleSheet.flatten(style.styleBarItemText)?.color ?? appTheme.vhTextPrimary
  return (
    <View accessibilityRole="tablist" style={[styles.bar, style.barStyle]}>
      {array.map((text, index) => {
        const selected = index === currentIndex
        const color = selected ? colors.GREEN : otherColor
        // Other tabs keep a transparent line, so the texts don't shift when the selection moves.
        const backgroundColor = selected ? colors.GREEN : 'transparent'
        return (
          <Pressable
            key={index}
            accessibilityRole="tab"
            aria-selected={selected}
            hitSlop={{ top: 3, bottom: 3 }}
            style={styles.cell}
            onPress={() => onClick(index)}
          >
            <View style={[styles.item, style.itemStyle]}>
              <PlainText style={[styles.text, style.styleBarItemText, { color }]}>{text}</PlainText>
              <View style={[styles.line, { backgroundColor }, style.styleBarLineItem]} />
            </View>
          </Pressable>
        )
      })}
    </View>
  )
}

/**
 * The bar is at least 38 high; hit slop of 3 above and below asks for 44 to touch.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      minHeight: 38,
      backgroundColor: schemeColor('white', 'vhBgContainer'),
    },
    cell: { flex: 1, backgroundColor: appTheme.vhBgColor },
    item: { flex: 1, alignItems: 'center' },
    text: {
      maxWidth: '100%',
      marginVertical: 'auto',
      paddingHorizontal: 4,
      fontSize: 14,
      textAlign: 'center',
    },
    line: { alignSelf: 'stretch', height: 2, borderRadius: 1 },
  }),
)
