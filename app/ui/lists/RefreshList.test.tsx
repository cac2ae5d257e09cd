/*
 * Checks when a refreshable list asks for pages, what its footer says and which rows it draws
 * again. Each test mounts one list through `openList`, then plays the screen's part by passing new
 * props and the user's part by calling the list's handlers. The clock is faked, so time passes
 * only where a test moves it.
 */
import { act, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { RefreshList } from './RefreshList'

const rows = (count: number) => [{ data: Array.from({ length: count }, (_, index) => `r${index}`) }]
const draw = jest.fn(({ item }: { item: string }) => <Text>{item}</Text>)

type ListProps = Partial<Parameters<typeof RefreshList<string>>[0]>

/**
 * Returns the two callback mocks along with the actions, so a test can count the requests it
 * caused.
 */
function openList(count: number, size = 20) {
  const screenSide = { pullToRefresh: jest.fn(), pullLoadMore: jest.fn() }
  const start = { ...screenSide, sections: rows(count), size, renderItem: draw, testID: 'list' }
  const { rerender } = render(<RefreshList {...start} />)
  const list = () => screen.getByTestId('list').props
  return {
    ...screenSide,
    // Builds on the starting props and not on the previous call, so whatever should last must be
    // passed again.
    show: (now: ListProps) => rerender(<RefreshList {...start} {...now} />),
    reachEnd: () => act(() => list().onEndReached()),
    pull: () => act(() => list().refreshControl.props.onRefresh()),
  }
}

beforeEach(() => {
  // The clock must be in place before the list mounts, hence here and not in the tests.
  jest.useFakeTimers({ now: 1_000_000 })
  draw.mockClear()
})
afterEach(() => jest.useRealTimers())

const MORE = 'Loading, please wait...'
const NO_MORE = 'No Data'

// The columns are the row count, the page size, the expected requests and the footer. The last
// case has more rows than its page size of 5, but stays below ten and so neither asks nor says
// anything.
test.each<[string, number, number, number, string | null]>([
  ['a full page asks for the next', 20, 20, 1, MORE],
  ['a short page is the last', 15, 20, 0, NO_MORE],
  ['under ten rows nothing is said', 9, 20, 0, null],
  ['ten rows are the least for small pages too', 8, 5, 0, null],
])('%s', (_, count, size, asked, footer) => {
  const { show, reachEnd, pullLoadMore } = openList(count, size)
  void reachEnd()
  expect(pullLoadMore).toHaveBeenCalledTimes(asked)
  // Acts as the screen would: it reports a running load only if one was asked for.
  show({ refreshing: asked > 0 })
  expect(!!screen.queryByText(MORE)).toBe(footer === MORE)
  expect(!!screen.queryByText(NO_MORE)).toBe(footer === NO_MORE)
})

test('a page that comes back short ends the list until it is pulled', () => {
  const { show, reachEnd, pull, pullLoadMore, pullToRefresh } = openList(20)
  // Page 2 brought 15 rows where 20 make a full page, so it is the last.
  const short = { sections: rows(35), page: 2 }
  draw.mockClear()
  show(short)
  expect(draw).not.toHaveBeenCalledWith(expect.objectContaining({ item: 'r0' }))
  expect(screen.getByText(NO_MORE)).toBeVisible()
  void reachEnd()
  expect(pullLoadMore).not.toHaveBeenCalled()

  // Two pulls with no time between them count as one.
  void pull()
  void pull()
  expect(pullToRefresh).toHaveBeenCalledTimes(1)
  expect(screen.queryByText(NO_MORE)).toBeNull()

  // Time has moved on here, and the running load still holds the pull back.
  act(() => jest.advanceTimersByTime(500))
  show({ ...short, refreshing: true })
  void pull()
  expect(pullToRefresh).toHaveBeenCalledTimes(1)
})

test('the last row is drawn again once others follow it', () => {
  const { show } = openList(5)
  draw.mockClear()
  show({ sections: rows(8) })
  // Row r4 was the last of five and now has a follower; r0 to r3 are left alone.
  expect(draw.mock.calls.map(([{ item }]) => item)).toEqual(['r4', 'r5', 'r6', 'r7'])
})

test('a page that failed is not said to load, and is asked for again at the end', () => {
  const { show, reachEnd, pullLoadMore } = openList(20)
  void reachEnd()
  show({ refreshing: true })
  // The load ended with the same rows as before, which is how a failure looks to the list.
  show({ refreshing: false })
  expect(screen.queryByText(MORE)).toBeNull()
  act(() => jest.advanceTimersByTime(500))
  void reachEnd()
  expect(pullLoadMore).toHaveBeenCalledTimes(2)
})

test('a list without further pages can be pulled after its end was reached', () => {
  const { show, reachEnd, pull, pullToRefresh } = openList(20)
  // An explicit `undefined` replaces the mock from the starting props.
  show({ pullLoadMore: undefined })
  void reachEnd()
  act(() => jest.advanceTimersByTime(500))
  void pull()
  expect(pullToRefresh).toHaveBeenCalledTimes(1)
})

test('without sections the list is empty', () => {
  render(<RefreshList renderItem={draw} />)
  // Unlike a list of one to nine rows, one with none does say that there is no data.
  expect(screen.getByText(NO_MORE)).toBeVisible()
})
