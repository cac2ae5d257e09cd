/*
 * Runs the hook in two stores, one after the other with the same user, so what the second one
 * knows of the substation can't come from the first one's state.
 */
import { act } from '@testing-library/react-native'
import { setSubstation } from '@/app/core/session/substation'
import { selectSubstation } from '@/app/core/session/userSlice'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { useFollowUps } from './useFollowUps'

function FollowUps() {
  useFollowUps()
  return null
}

test('the substation comes back at the next start, and not for another customer', async () => {
  const user = { Id: 1, CustomerId: 2001 }
  // The version slice gets an empty state, so `hasNewVersion` is undefined and no upgrade is
  // offered.
  const start = () =>
    renderWithStore(() => <FollowUps />, { user, slices: { version: { reducer: () => ({}) } } })
  const first = start()
  const chosen = { id: 5, name: 'North' }
  await act(async () => void first.store.dispatch(setSubstation(chosen)))

  const { store } = start()
  // Gives the load that the hook's effect began time to finish.
  await act(async () => {})
  const substation = () => selectSubstation(store.getState() as never)
  expect(substation()).toEqual(chosen)
  await act(
    async () => void store.dispatch({ type: 'USER_UPDATE_CUSTOMER_ID', data: 2002, tenantId: 1 }),
  )
  expect(substation()).toBeNull()
})
