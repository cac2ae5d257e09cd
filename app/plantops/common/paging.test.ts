import type { AppAction } from '@/app/core/common/actions'
import { reducerOf } from '@/app/core/common/reducerOf'
import { event, loads } from '@/app/core/common/requests'
import { pages, type WithPages } from './paging'

type State = WithPages & {
  readonly results: readonly unknown[]
  readonly page: number
  readonly loading: boolean
}
const EMPTY: State = { results: [], page: 1, loading: false }

const load = loads('ROWS', (pageNum: unknown) => ({ url: '/rows', body: { pageNum } }))
const save = event<readonly unknown[]>('ROWS_SAVED')
const reduce = reducerOf<State>(EMPTY, on => [
  ...pages(on, load, { rows: 'results', page: 'page', loading: 'loading' }),
  on(save, (state, { data }) => ({ ...state, results: data })),
])

const asked = (requestId: number, page: unknown) => ({
  ...load(page),
  ...load.asked,
  requestId,
})
const answered = (requestId: number, page: unknown, list: readonly string[] | null) => ({
  ...asked(requestId, page),
  ...load.answered,
  response: { list, pageNum: page },
})
const failed = (requestId: number, page: unknown) => ({ ...asked(requestId, page), ...load.failed })

const after = (...actions: readonly object[]) =>
  actions.reduce<State>((state, action) => reduce(state, action as AppAction), EMPTY)

const FIRST = [asked(1, 1), answered(1, 1, ['a', 'b'])]

test.each<[string, readonly object[], Partial<State>]>([
  [
    'a further page is added',
    [...FIRST, asked(2, 2), answered(2, 2, ['b', 'c'])],
    { results: ['a', 'b', 'b', 'c'], page: 2 },
  ],
  [
    'a page that is answered twice stands there once',
    [...FIRST, asked(2, 2), answered(2, 2, ['c']), answered(1, 1, ['A']), answered(2, 2, ['C'])],
    { results: ['A', 'C'], page: 2 },
  ],
  [
    'the first page begins anew',
    [...FIRST, asked(2, 2), answered(2, 2, ['c']), asked(3, 1), answered(3, 1, ['d'])],
    { results: ['d'], page: 1 },
  ],
  [
    'an answer to the question before comes too late',
    [...FIRST, asked(2, 2), asked(3, 1), answered(2, 2, ['c']), failed(2, 2)],
    { results: ['a', 'b'], loading: true },
  ],
  [
    'only the number 1 is the first page',
    [...FIRST, answered(2, '1', ['c'])],
    { results: ['a', 'b', 'c'] },
  ],
  ['no list is an empty one', [...FIRST, answered(2, 2, null)], { results: ['a', 'b'] }],
  [
    'a further page follows what a screen has saved',
    [...FIRST, save(['a']), asked(2, 2), answered(2, 2, ['c'])],
    { results: ['a', 'c'], page: 2 },
  ],
  [
    'a second answer leaves what a screen has saved',
    [...FIRST, save(['a, chosen', 'b']), answered(1, 1, ['a', 'b'])],
    { results: ['a, chosen', 'b'] },
  ],
  [
    'a page that came from memory alone gives way when it is asked for again',
    [
      ...FIRST,
      asked(2, 2),
      answered(2, 2, ['c']),
      failed(2, 2),
      asked(3, 2),
      answered(3, 2, ['C']),
    ],
    { results: ['a', 'b', 'C'], page: 2 },
  ],
  ['a failure ends the wait', [asked(1, 1), failed(1, 1)], { results: [], loading: false }],
])('%s', (_, actions, state) => {
  expect(after(...actions)).toMatchObject(state)
})
