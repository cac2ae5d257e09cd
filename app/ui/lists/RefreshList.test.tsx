import { act, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { RefreshList } from './RefreshList'

const rows = (count: number) => [{ data: Array.from({ length: count }, (_, index) => `r${index}`) }]
const draw = jest.fn(({ item }: { item: string }) => <Text>{item}</Text>)

function openList(count: number, page = 1, size = 20) {
  const screenSide = { pullToRefresh: jest.fn(), pullLoadMore: jest.fn() }
  const element = (rowCount: number, newPage: number, refreshing = false) => (
    <RefreshList
      testID="list"
      sections={rows(rowCount)}
      page={newPage}
      size={size}
      refreshing={refreshing}
      renderItem={draw}
      {...screenSide}
    />
  )
  const { rerender } = render(element(count, page))
  const list = () => screen.getByTestId('list').props
  return {
    ...screenSide,
    show: (...now: Parameters<typeof element>) => rerender(element(...now)),
    reachEnd: () => act(() => list().onEndReached()),
    pull: () => act(() => list().refreshControl.props.onRefresh()),
  }
}

beforeEach(() => {
  jest.useFakeTimers({ now: 1_000_000 })
  draw.mockClear()
})
afterEach(() => jest.useRealTimers())

const MORE = 'Loading, please wait...'
const NO_MORE = 'No Data'

test.each<[string, number, number, number, number, string | null]>([
  ['a full page asks for the next', 20, 1, 20, 1, MORE],
  ['a short page is the last', 15, 1, 20, 0, NO_MORE],
  ['under ten rows nothing is said', 9, 1, 20, 0, null],
  ['ten rows are the least for small pages too', 8, 1, 5, 0, null],
])('%s', (_, count, page, size, asked, footer) => {
  const { reachEnd, pullLoadMore } = openList(count, page, size)
  reachEnd()
  expect(pullLoadMore).toHaveBeenCalledTimes(asked)
  expect(!!screen.queryByText(MORE)).toBe(footer === MORE)
  expect(!!screen.queryByText(NO_MORE)).toBe(footer === NO_MORE)
})

test('a page that comes back short ends the list until it is pulled', () => {
  const { show, reachEnd, pull, pullLoadMore, pullToRefresh } = openList(20)
  draw.mockClear()
  show(35, 2)
  expect(draw).not.toHaveBeenCalledWith(expect.objectContaining({ item: 'r0' }))
  expect(screen.getByText(NO_MORE)).toBeVisible()
  reachEnd()
  expect(pullLoadMore).not.toHaveBeenCalled()

  pull()
  pull()
  expect(pullToRefresh).toHaveBeenCalledTimes(1)
  expect(screen.queryByText(NO_MORE)).toBeNull()

  act(() => jest.advanceTimersByTime(500))
  show(35, 2, true)
  pull()
  expect(pullToRefresh).toHaveBeenCalledTimes(1)
})

test('without sections the list is empty', () => {
  render(<RefreshList renderItem={draw} />)
  expect(screen.getByText(NO_MORE)).toBeVisible()
})
