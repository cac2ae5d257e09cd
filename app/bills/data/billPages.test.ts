import type { AppAction } from '@/app/core/common/actions'
import { billPagesSlice } from './billPages'
import { loadMonitions, monitionChangeTab, nextPage } from './olderRequests'

const { reducer } = billPagesSlice
const call = (requestId: number, CurrentPage = 1) => ({
  ...loadMonitions({ CurrentPage, ItemsPerPage: 20 }, 0),
  requestId,
})
const asked = (requestId: number) => ({ ...call(requestId), type: loadMonitions.asked.type })
const answered = (requestId: number, CurrentPage: number, ids: readonly number[] | null) =>
  ({
    ...call(requestId, CurrentPage),
    type: loadMonitions.answered.type,
    response: { Items: ids?.map(id => ({ id })) ?? null, PageCount: 2 },
  }) as AppAction

test('pages follow each other, and a late one stays in its tab', () => {
  const actions = [
    asked(1),
    answered(1, 1, [1, 2]),
    nextPage(),
    asked(2),
    answered(2, 2, [3]),
    answered(2, 2, [3]),
    monitionChangeTab({ tabIndex: 1, isMain: false }),
    asked(3),
    answered(2, 2, [3]),
    answered(3, 1, null),
  ]
  const state = actions.reduce(reducer, reducer(undefined, { type: 'BEGIN' }))
  const [first, ...others] = state.tabs
  expect(first?.map(({ data }) => data?.map(({ id }) => id))).toEqual([[1, 2, 3], []])
  expect(others.flat().every(({ data }) => data === undefined)).toBe(true)
})
