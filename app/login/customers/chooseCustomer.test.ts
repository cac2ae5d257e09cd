/*
 * Checks that a choice ends without a trace when a new session begins while it waits.
 */
import type { Dispatch } from '@/app/core/common/store'
import { secureStore } from '@/app/core/session/secureStore'
import { beginSession } from '@/app/core/session/sessionEpoch'
import { chooseCustomer } from './chooseCustomer'

test('a choice that a logout overtakes is not the next user’s', async () => {
  const dispatch = jest.fn()
  const choice = chooseCustomer({ id: 3, tenantId: 9 })
  const isChosen = choice(dispatch as unknown as Dispatch, () => ({ user: { user: { Id: 7 } } }))
  // By now the choice has noted the old session, as it runs at once up to its first await.
  beginSession()
  expect(await isChosen).toBe(false)
  expect(dispatch).not.toHaveBeenCalled()
  expect(await secureStore.getCustomer()).toBeNull()
})
