import { useState, type ReactElement } from 'react'
import {
  FlatList,
  ScrollView,
  StyleSheet,
  View,
  type ScrollViewProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { appTheme } from '@/app/ui/theme/appTheme'

type Props<Row> = {
  readonly rows: readonly Row[]
  readonly drawRow: (row: Row, index: number) => ReactElement
  readonly style?: StyleProp<ViewStyle>
}

/** From here on, only the rows near those in sight are drawn. */
const MANY = 50

/** Scrolls what does not fit, under which an arrow stands until the end has been seen. */
export function SheetRows<Row>({ rows, drawRow, style }: Props<Row>) {
  const [height, setHeight] = useState(0)
  const [contentHeight, setContentHeight] = useState(0)
  const [isAtEnd, setAtEnd] = useState(false)
  // The two heights are rounded differently, hence the 1.
  const scrolls = height > 0 && contentHeight > height + 1
  const scrolling: ScrollViewProps = {
    alwaysBounceVertical: false,
    style,
    onLayout: event => setHeight(event.nativeEvent.layout.height),
    onContentSizeChange: (_, size) => setContentHeight(size),
    scrollEventThrottle: 100,
    onScroll: ({ nativeEvent: { contentOffset } }) =>
      setAtEnd(contentOffset.y + height >= contentHeight - 1),
  }
  return (
    <>
      {rows.length < MANY ? (
        <ScrollView {...scrolling}>{rows.map(drawRow)}</ScrollView>
      ) : (
        <FlatList
          {...scrolling}
          data={rows}
          keyExtractor={(_, index) => String(index)}
          renderItem={({ item, index }) => drawRow(item, index)}
        />
      )}
      {scrolls && (
        <View style={[styles.foot, isAtEnd && styles.seen]}>
          <FontIcon type="icon_arrow_down" size={14} color={appTheme.vhTextSecondary} />
        </View>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  foot: { alignItems: 'center', paddingVertical: 4 },
  seen: { opacity: 0 },
})
