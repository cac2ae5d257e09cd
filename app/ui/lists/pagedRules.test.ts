import { rowsOf, sectionsOf, type ListData } from './listData'
import { hasNothingToShow, hasSeparator, hasTopLine, mayLoadNext, showsLoading } from './pagedRules'

const idle = { isFetching: false }

test.each<[string, ListData<string>, boolean | undefined, boolean]>([
  ['no rows', rowsOf([]), false, true],
  ['no sections', sectionsOf([]), false, true],
  ['folded sections keep their headers', sectionsOf([[], []]), false, false],
  ['rows', rowsOf(['a']), false, false],
  ['a load runs', rowsOf([]), true, false],
  ['nothing said of loads', rowsOf([]), undefined, false],
])('empty text: %s', (_, data, isFetching, shown) => {
  expect(hasNothingToShow(data, { isFetching })).toBe(shown)
})

test.each([
  ['more to come', { currentPage: 1, totalPage: 2 }, true, true],
  ['the last page', { currentPage: 2, totalPage: 2 }, false, false],
  ['no pages', { currentPage: null, totalPage: undefined }, false, false],
  ['an unknown end', { currentPage: 1 }, false, true],
])('paging: %s', (_, pages, next, footer) => {
  expect(mayLoadNext({ ...pages, ...idle })).toBe(next)
  expect(mayLoadNext({ ...pages, isFetching: true })).toBe(false)
  expect(mayLoadNext(pages)).toBe(false)
  expect(showsLoading(rowsOf(['a']), pages)).toBe(footer)
  expect(showsLoading(rowsOf([]), pages)).toBe(false)
})

test('lines stand between rows and headers, never two together', () => {
  const data = sectionsOf([['a', 'b'], [], ['c']])
  const [first, , last] = data.sections
  expect([0, 1, 2].map(index => hasTopLine(data, index))).toEqual([false, true, false])
  expect([0, 1].map(row => hasSeparator(data, first!, row))).toEqual([true, false])
  expect(hasSeparator(data, last!, 0)).toBe(true)
})

test('each row has a key of its own, and keeps it when rows before it go', () => {
  const rows = [{ id: 7 }, { id: '7' }, { Id: 8 }, { id: 7 }, 'text', 'text', null]
  const keys = (shown: readonly unknown[]) => {
    const [section] = rowsOf(shown).sections
    return shown.map(section!.keyExtractor)
  }
  expect(new Set(keys(rows)).size).toBe(rows.length)
  expect(keys(rows.slice(2))[0]).toBe(keys(rows)[2])
})
