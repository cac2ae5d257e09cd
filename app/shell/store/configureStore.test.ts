/*
 * Checks that a slice which joins after the store was built shows its initial state at once,
 * without another action from the test.
 */
import { joinStore } from '@/app/core/common/lateSlices'
import { configureStore } from './configureStore'

test('a slice that joins late has its state before its first screen reads it', () => {
  const store = configureStore()
  joinStore('home', { reducer: (state: { cards: number } = { cards: 0 }) => state })
  expect(store.getState().home).toEqual({ cards: 0 })
  // `rootSlice` names 34 places, so `home` has filled its own and added none.
  expect(Object.keys(store.getState())).toHaveLength(34)
})
