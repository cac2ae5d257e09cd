/*
 * Draws a row of tabs, marks the selected one and scrolls it to the middle. The selection is kept
 * here: a press sets it at once, and a changed `selectedIndex` overrides it. Layout events feed
 * two stores: title widths are state, since the line is drawn from them, while cell and bar sizes
 * are refs in `useCentring`, read only when it scrolls. A press scrolls with animation from the
 * known sizes; an effect scrolls again later, when the sizes have had time to change.
 */
import { useCallback, useEffect, useRef, useState } from 'react'
import {
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  View,
  type ColorValue,
  type LayoutChangeEvent,
  type LayoutRectangle,
} from 'react-native'
import { appTheme } from '@/app/ui/theme/appTheme'
import { schemeColor } from '@/app/ui/theme/schemeColor'

/** A tab of the screen's own: its title, what it stands for, and any other fields. */
type Tab = {
  readonly title: string
  readonly value?: unknown
  /** A red dot calls the user there; this is what it says. */
  readonly alert?: string
}

type SwitchedTab<T extends Tab> = {
  readonly title: string
  readonly value: T['value']
  /** Whether it was selected before the press. */
  readonly isSelected: boolean
  /**
   * The very object from `titles`, so the owner can find it there by identity.
   */
  readonly extra: T
}

type Props<T extends Tab> = {
  readonly titles: readonly T[]
  /** When given, the selection follows it; else it follows the presses alone. */
  readonly selectedIndex?: number
  /**
   * Runs at each press, also on the tab that is selected already.
   */
  readonly onSwitchItem?: (item: SwitchedTab<T>) => void
  readonly backgroundColor?: ColorValue
  readonly normalCol?: ColorValue
  readonly selectedCol?: ColorValue
  readonly showMoveLine?: boolean
  /**
   * Off by default. It governs the user's swipes; centring scrolls from code either way.
   */
  readonly scrollEnable?: boolean
}

const LINE_BEFORE_LAYOUT = 30

/** Tabs that scroll sideways when there are many; the selected one comes to the middle. */
export function TabSwitchBar<T extends Tab>({ titles, selectedIndex, ...props }: Props<T>) {
  const { normalCol, selectedCol, showMoveLine, scrollEnable } = props
  const backgroundColor = props.backgroundColor ?? schemeColor('white', 'vhBgContainer')
  const textColor = schemeColor('black', 'vhTextTitle')
  const [followed, setFollowed] = useState(selectedIndex)
  const [selected, setSelected] = useState(selectedIndex ?? 0)
  const [textWidths, setTextWidths] = useState<Readonly<Record<number, number>>>({})
  const { scroll, measureBar, measureCell, centre } = useCentring(selected)
  // Compares with the index of the last drawing, so a press holds until the owner passes another
  // one: with 1 given and tab 0 pressed, 0 stays selected while 1 is repeated. Setting state while
  // drawing makes React start over before it shows the old tab. An index that becomes `undefined`
  // leaves the selection alone.
  if (followed !== selectedIndex) {
    setFollowed(selectedIndex)
    if (selectedIndex !== undefined) setSelected(selectedIndex)
  }

  const press = (tab: T, index: number) => {
    setSelected(index)
    centre(index, true)
    // `selected` still has the value of this drawing, although `setSelected` was called above.
    const isSelected = index === selected
    props.onSwitchItem?.({ title: tab.title, value: tab.value, isSelected, extra: tab })
  }
  // Without `selectedCol` the line doesn't take the title's fallback colour but has its own.
  const lineColor = selectedCol ?? appTheme.vhTextInverse

  return (
    <View accessibilityRole="tablist" style={[styles.bar, { backgroundColor }]}>
      <ScrollView
        ref={scroll}
        horizontal
        showsHorizontalScrollIndicator={false}
        scrollEnabled={!!scrollEnable}
        onLayout={measureBar}
      >
        {titles.map((tab, index) => {
          const isSelected = index === selected
          const color = (isSelected ? selectedCol : normalCol) ?? textColor
          return (
            <Pressable
              key={index}
              accessibilityRole="tab"
              aria-selected={isSelected}
              style={styles.cell}
              onPress={() => press(tab, index)}
              onLayout={event => measureCell(index, event)}
            >
              <Text
                style={[styles.title, isSelected && styles.selected, { color }]}
                onLayout={event => {
                  const { width } = event.nativeEvent.layout
                  // Built from the latest widths, as several titles may report before the next
                  // drawing and would otherwise overwrite each other.
                  setTextWidths(widths => ({ ...widths, [index]: width }))
                }}
              >
                {tab.title}
              </Text>
              {tab.alert && (
                <View
                  role="img"
                  aria-label={tab.alert}
                  style={[styles.dot, { backgroundColor: appTheme.vhErrorNormal }]}
                />
              )}
              {showMoveLine && (
                <View
                  style={[
                    styles.line,
                    { width: textWidths[index] ?? LINE_BEFORE_LAYOUT },
                    { backgroundColor: isSelected ? lineColor : 'transparent' },
                  ]}
                />
              )}
            </Pressable>
          )
        })}
      </ScrollView>
    </View>
  )
}

/** Brings the selected tab to the middle: at a press, and once more when its new width is known. */
function useCentring(selected: number) {
  const scroll = useRef<ScrollView>(null)
  // By tab index; a tab has no entry before its first layout.
  const cells = useRef<LayoutRectangle[]>([])
  const barWidth = useRef(0)

  // Returns false when the tab has not been measured, so that the caller can try again. It reads
  // refs alone and so never changes, which keeps the effect below from restarting at each drawing.
  const centre = useCallback((index: number, animated: boolean): boolean => {
    const cell = cells.current[index]
    if (!cell) return false
    // Puts the middle of the cell on the middle of the bar: a cell at 300, 100 wide, in a bar of
    // 320 gives 300 + (100 - 320) / 2 = 190. Near the start the result is negative and becomes 0.
    const x = Math.max(0, cell.x + (cell.width - barWidth.current) / 2)
    scroll.current?.scrollTo({ x, animated })
    return true
  }, [])

  useEffect(() => {
    // The first tab needs no timer at the start, where the bar already stands, and a press on it
    // scrolls by itself.
    if (selected === 0) return
    // The bold title changes the cell's width, so the layout gets 100 ms to settle. If the cell is
    // still unmeasured, one last try follows 200 ms later. Both share `timer`, so the cleanup
    // stops whichever is pending.
    let timer = setTimeout(() => {
      if (!centre(selected, false)) timer = setTimeout(() => centre(selected, false), 200)
    }, 100)
    return () => clearTimeout(timer)
  }, [selected, centre])

  return {
    scroll,
    centre,
    measureBar: (event: LayoutChangeEvent) => {
      barWidth.current = event.nativeEvent.layout.width
    },
    // Runs again whenever a cell's layout changes. Its `x` counts from the start of the scrolled
    // content, as `scrollTo` does.
    measureCell: (index: number, event: LayoutChangeEvent) => {
      cells.current[index] = event.nativeEvent.layout
    },
  }
}

const styles = StyleSheet.create({
  bar: { width: '100%', minHeight: 46 },
  cell: {
    minWidth: 44,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
  },
  title: { fontSize: 15 },
  selected: { fontWeight: 'bold' },
  dot: { position: 'absolute', top: 8, right: 8, width: 6, height: 6, borderRadius: 3 },
  line: { position: 'absolute', bottom: 0, height: 2, borderRadius: 1 },
})
