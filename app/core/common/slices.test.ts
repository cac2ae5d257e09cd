/*
 * Checks how slices work together on one action: the order in which a restated error travels, the
 * reset at logout, the dropping of outdated answers and the late joining of a slice. The reducers
 * are called directly, without a store, so each test passes the state on by hand. The last test
 * changes the module's own register of joined slices, which outlives it.
 */
import { errorCode, type AppAction } from './actions'
import { joinStore, latePlace, onSliceJoined } from './lateSlices'
import { reducerOf } from './reducerOf'
import { loads } from './requests'
import { combineSlices, commonReducer, lastAnswerOnly, type Asked, type Slice } from './slices'

type Seen = { readonly seen?: unknown }
const watching: Slice<Seen> = {
  reducer: (state = {}, action) => ('error' in action ? { seen: action.error } : state),
}

test('a restated failure reaches the slices behind, through nested groups, and no further', () => {
  const effect = jest.fn()
  const group = combineSlices({
    before: watching,
    nested: combineSlices({
      texts: {
        reducer: (state: null = null) => state,
        restateError: (action: AppAction) =>
          errorCode(action) === '4711' ? 'The pump is gone' : action.error,
      },
    }),
    after: { ...watching, effect },
  })
  // Frozen, so that writing the new error into the action itself would throw; the slices behind
  // must get a copy.
  const action = Object.freeze({ type: 'PUMP_FAILURE', error: { Error: '4711' } })
  const state = group.reducer(undefined, action)
  // Effects walk through the slices on their own and restate the error again, so they don't depend
  // on the reducers having run.
  group.effect?.(action, undefined)

  expect(state.before.seen).toEqual({ Error: '4711' })
  expect(state.after.seen).toBe('The pump is gone')
  expect(effect.mock.calls[0][0].error).toBe('The pump is gone')
  // No slice changes for this action, so the group must hand back its very own state, not an equal
  // copy.
  expect(group.reducer(state, { type: 'OTHER' })).toBe(state)
})

test('a logout empties a slice, whatever it held', () => {
  const initial = { rows: [] as string[] }
  // The inner reducer returns what it gets, so the reset can come from the wrapper alone.
  const reducer = commonReducer((state = initial) => state, initial)
  expect(reducer({ rows: ['private'] }, { type: 'LOGOUT_SUCCESS' })).toBe(initial)
})

test('of several requests for one record only the last is heard', () => {
  type State = { readonly asked?: Asked; readonly pump: string }
  const loadPump = loads('PUMP', () => ({ url: '/pump' }))
  // Called just for its three types: the wrapper recognises a request by the first of them, which
  // the bare actions below lack.
  const { types } = loadPump()
  // Like many reducers, this one starts afresh with each answer.
  const reducer = lastAnswerOnly(
    loadPump,
    reducerOf<State>({ pump: '' }, on => [
      on(loadPump.answered, (_, { response }) => ({ pump: String(response) })),
    ]),
  )
  // Request 2 is noted as the last. Its answer makes the reducer drop `asked`, which the wrapper
  // puts back; otherwise the answer to 1 would find nothing to compare with and replace "second".
  const actions = [
    { type: 'PUMP_REQUEST', requestId: 1 },
    { type: 'PUMP_REQUEST', requestId: 2 },
    { type: 'PUMP_SUCCESS', requestId: 2, response: 'second' },
    { type: 'PUMP_SUCCESS', requestId: 1, response: 'first' },
  ]
  const end = actions.reduce(
    (state, action) => reducer(state, { ...action, types }),
    undefined as State | undefined,
  )
  expect(end?.pump).toBe('second')
})

test('a late slice finds its place, and the store hears of it', () => {
  const place = latePlace('home')
  const early = place.reducer(undefined, { type: 'EARLY', error: 'kept' })
  expect(place.restateError?.({ type: 'EARLY', error: 'kept' }, early)).toBe('kept')

  const announced = jest.fn()
  onSliceJoined(announced)
  joinStore('home', {
    reducer: (state: { count: number } = { count: 0 }, action: AppAction) =>
      action.type === 'ADD' ? { count: state.count + 1 } : state,
  })
  expect(announced).toHaveBeenCalledTimes(1)
  // `early` is the marker of an empty place. The place turns it into undefined, so the slice
  // starts from its default count of 0 and arrives at 1.
  expect(place.reducer(early, { type: 'ADD' })).toEqual({ count: 1 })
})
