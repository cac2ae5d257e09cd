import type { AppAction } from '@/app/core/common/actions'
import { billPagesSlice, loadMonitions, monitionChangeTab, nextPage } from './billPages'

const { reducer } = billPagesSlice
const answered = (tabIndex: 0 | 1, CurrentPage: number, ids: readonly number[] | null) =>
  ({
    ...loadMonitions({ CurrentPage, ItemsPerPage: 20 }, tabIndex),
    type: loadMonitions.answered.type,
    response: { Items: ids?.map(id => ({ id })) ?? null, PageCount: 2 },
  }) as AppAction

test('pages follow each other, and a late one stays in its tab', () => {
  const actions = [
    answered(0, 1, [1, 2]),
    nextPage(),
    answered(0, 2, [3]),
    answered(0, 2, [3]),
    monitionChangeTab(1),
    answered(0, 2, [3]),
    answered(1, 1, null),
  ]
  const state = actions.reduce(reducer, reducer(undefined, { type: 'BEGIN' }))
  expect(state.tabs.map(tab => tab.data?.map(({ id }) => id))).toEqual([[1, 2, 3], [], undefined])
  expect(state.tabs.map(({ filter }) => filter.CurrentPage)).toEqual([2, 1, 1])
})
