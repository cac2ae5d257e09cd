/*
 * Checks how the paged list draws, fails, shows emptiness and asks for pages. The tests rerender
 * one mounted list with new props, as a screen would, because several results depend on what the
 * list went through before. Drawing is measured by counting the calls of a shared mock.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { rowsOf, sectionsOf } from './listData'
import { PagedListView } from './PagedListView'

type Row = { readonly id: number; readonly name: string }
const ROWS: readonly Row[] = Array.from({ length: 10_000 }, (_, id) => ({ id, name: `Row ${id}` }))

/**
 * One function for all renders: a new one each time would redraw all the mounted rows and spoil
 * the counts.
 */
const draw = jest.fn((row: Row) => <Text>{row.name}</Text>)
const list = { renderRow: draw, isFetching: false, testID: 'list' }
beforeEach(() => draw.mockClear())

test('one changed row draws one row; a folded section draws none', () => {
  const header = () => <Text>Section</Text>
  const { rerender } = render(
    <PagedListView {...list} listData={sectionsOf([ROWS])} renderSectionHeader={header} />,
  )
  // Of 10,000 rows only those near the visible part may be drawn.
  expect(draw.mock.calls.length).toBeLessThan(50)

  draw.mockClear()
  // The other rows keep their record objects, and by these the memoised rows see that nothing
  // changed.
  const changed = ROWS.map(row => (row.id === 3 ? { ...row, name: 'Changed' } : row))
  rerender(
    <PagedListView {...list} listData={sectionsOf([changed])} renderSectionHeader={header} />,
  )
  expect(draw.mock.calls.map(([row]) => row.name)).toEqual(['Changed'])
  expect(screen.getByText('Changed')).toBeVisible()

  draw.mockClear()
  // A folded section stays in the list with no rows, so its header remains.
  rerender(<PagedListView {...list} listData={sectionsOf([[]])} renderSectionHeader={header} />)
  expect(draw).not.toHaveBeenCalled()
  expect(screen.queryByText('Row 0')).toBeNull()
  expect(screen.getByText('Section')).toBeVisible()
})

test('a first load that failed offers another', () => {
  const onRefresh = jest.fn()
  const { rerender } = render(<PagedListView {...list} listData={null} onRefresh={onRefresh} />)
  // No data and no load so far is not a failure; the button needs a load that was seen to start
  // and end.
  expect(screen.queryByText('Retry')).toBeNull()
  rerender(<PagedListView {...list} listData={null} onRefresh={onRefresh} isFetching />)
  rerender(<PagedListView {...list} listData={null} onRefresh={onRefresh} />)
  fireEvent.press(screen.getByRole('button', { name: 'Retry' }))
  expect(onRefresh).toHaveBeenCalledTimes(1)
})

test('an empty list says so, and offers to clear the filter', () => {
  const clearFilter = jest.fn()
  const empty = { ...list, emptyText: '暂无工单', hasFilter: true, clearFilter }
  const { rerender } = render(<PagedListView {...empty} listData={null} />)
  expect(screen.queryByText('暂无工单')).toBeNull()

  rerender(<PagedListView {...empty} listData={rowsOf([])} />)
  expect(screen.getByText('暂无工单')).toBeVisible()
  fireEvent.press(screen.getByRole('button', { name: '清空筛选条件' }))
  expect(clearFilter).toHaveBeenCalledTimes(1)
})

test('the end of the list loads the next page, but not while a load runs', () => {
  const nextPage = jest.fn()
  const listData = rowsOf(ROWS.slice(0, 20))
  const paged = { ...list, nextPage, currentPage: 1, totalPage: 2, listData }
  const { rerender } = render(<PagedListView {...paged} isFetching />)
  // Tests have no layout and no real scrolling, so the handler is called directly.
  const reachEnd = () => act(() => screen.getByTestId('list').props.onEndReached())
  void reachEnd()
  expect(nextPage).not.toHaveBeenCalled()

  rerender(<PagedListView {...paged} />)
  void reachEnd()
  expect(nextPage).toHaveBeenCalledTimes(1)
  expect(screen.getByText('加载中，请稍候...')).toBeVisible()
})
