import { act, create } from 'react-test-renderer'
import { FlatList, View, type ScrollViewProps } from 'react-native'
import './listEnds.web'

/** The lists of a browser, and the rest as on a phone. */
jest.mock('react-native', () => {
  const { FlatList, VirtualizedList, View } = jest.requireActual('react-native-web')
  const phone = jest.requireActual('react-native')
  return Object.setPrototypeOf({ FlatList, VirtualizedList, View }, phone)
})

const ROWS = Array.from({ length: 100 }, (_, id) => ({ id }))
const ROW = 100
const WINDOW = 600

test('a list asks for more once the last rows are drawn, after the scrolling has ended', () => {
  jest.useFakeTimers()
  const onEndReached = jest.fn()
  let scroller: ScrollViewProps = {}
  const list = (
    <FlatList
      data={ROWS}
      renderItem={() => null}
      getItemLayout={(_, index) => ({ length: ROW, offset: ROW * index, index })}
      onEndReachedThreshold={1}
      onEndReached={onEndReached}
      renderScrollComponent={props => {
        scroller = props
        return <View>{props.children}</View>
      }}
    />
  )
  act(() => void create(list))
  const size = (height: number) => ({ width: 390, height })
  const scrolled = {
    contentOffset: { x: 0, y: ROWS.length * ROW - 2 * WINDOW },
    contentSize: size(ROWS.length * ROW),
    layoutMeasurement: size(WINDOW),
  }
  act(() => scroller.onLayout?.({ nativeEvent: { layout: size(WINDOW) } } as never))
  act(() => scroller.onScroll?.({ nativeEvent: scrolled, timeStamp: 1 } as never))
  expect(onEndReached).not.toHaveBeenCalled()
  act(() => jest.advanceTimersByTime(1000))
  expect(onEndReached).toHaveBeenCalledTimes(1)
})
