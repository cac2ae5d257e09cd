/*
 * Renders the profile screen for a logged-in user, with the network call mocked and a real offline
 * table behind it, and presses its way through the logout and the ending of an account. The
 * outcome is read from what is visible, from the store's `hasLogin` and from `ticket_operation`.
 * Each test starts with one row in that table, so a finished logout shows by the row being gone.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { renderForUser, scene, sceneProps } from '@/app/login/renderForUser'
import { connect } from '@/app/core/testing/connect'
import { defaultFetch } from '@/app/core/net/networkClient'
import { secureStore } from '@/app/core/session/secureStore'
import { executeSql } from '@/app/offline/offlineDatabase'
import { ProfileScreen } from './ProfileScreen'

// Only `defaultFetch` is replaced; the module's other exports stay real, because the code under
// test uses them too.
jest.mock('@/app/core/net/networkClient', () => ({
  ...jest.requireActual('@/app/core/net/networkClient'),
  defaultFetch: jest.fn(),
}))
const service = jest.mocked(defaultFetch)

const USER = { Id: 7, username: 'li', displayName: 'Li Na', CustomerId: 11, tenantId: 1 }
const show = () => renderForUser(<ProfileScreen {...sceneProps} />, USER)
async function press(text: string) {
  // A dialog's button can bear the same text as the button behind it. The overlay host is rendered
  // after the screen, so the last match is the one in the dialog.
  const [newest] = (await screen.findAllByText(text)).reverse()
  await act(async () => fireEvent.press(newest!))
}
const unsent = () => executeSql('select id from ticket_operation')

beforeAll(connect)
beforeEach(async () => {
  jest.clearAllMocks()
  // Clearing the mocks forgets their calls but not their implementations: without this line a
  // rejection set by one test would last into the next.
  service.mockResolvedValue(true)
  await executeSql('delete from ticket_operation')
  await executeSql("insert into ticket_operation (ticket_id) values ('5')")
})

test('the customer shows by its name, also after another one was chosen', async () => {
  await secureStore.setCustomerInfo({ id: 11, name: 'Mill' })
  const store = show()
  expect(await screen.findByText('Mill')).toBeVisible()
  await act(async () => {
    void secureStore.setCustomerInfo({ id: 12, name: 'Port' })
    // The new id is what makes the screen read the stored name again; a new name alone would not
    // show.
    store.dispatch({ type: 'USER_UPDATE_CUSTOMER_ID', data: 12, tenantId: 1 })
  })
  expect(await screen.findByText('Port')).toBeVisible()
})

test('the question before a logout tells what would be lost', async () => {
  const store = show()
  await press('Logout')
  expect(screen.getByText('Changes not sent yet: 1. Logging out deletes them.')).toBeVisible()
  await press('Cancel')
  expect(await unsent()).toHaveLength(1)

  await press('Logout')
  // The first press opened the question, so this one finds two matches and takes the dialog's.
  await press('Logout')
  expect(store.getState().user.hasLogin).toBe(false)
  expect(await unsent()).toEqual([])
})

test.each([
  [{ code: 'E000097', msg: '特殊用户' }, 'Special user cannot be logged out'],
  [{ code: 'E000200', msg: 'Ask the office' }, 'Ask the office'],
  [
    { Error: '403', httpStatus: 403, response: { code: 'E000098' } },
    'The initial administrator of the tenant cannot be deregistered! ',
  ],
  [{ Error: '500', httpStatus: 500, response: { msg: 'Ask the office' } }, 'Ask the office'],
  [new Error('Network request failed'), /It may be done already/],
])('an account that can not be ended stays, with the reason: %p', async (failure, reason) => {
  // Each request is rejected, so asking whether the account is gone can't succeed either.
  // "E000098" ends in "098", not "008", and so doesn't pass for a deleted account.
  service.mockRejectedValue(failure)
  const store = show()
  await press('Deactivate Account')
  await press('Deactivate')
  expect(await screen.findByText(reason)).toBeVisible()
  expect(store.getState().user.hasLogin).toBe(true)
  expect(scene.hideHud).toHaveBeenCalledTimes(1)
  await press('Done')
})

test.each([
  ['at once', []],
  ['also when the answer got lost', [new Error('Network request failed'), { Error: '401' }]],
])('an account that was ended is logged out %s', async (_, failures) => {
  // Rejections queue up and are used once each, in order: the ending fails without an answer, then
  // the lookup gets '401', which counts as an ended account. Later calls resolve with true again.
  for (const failure of failures) service.mockRejectedValueOnce(failure)
  const store = show()
  await press('Deactivate Account')
  await press('Deactivate')
  expect(service).toHaveBeenCalledWith(
    expect.objectContaining({ url: '/bff/zt/rest/mobile/user/deregister', body: {} }),
  )
  expect(store.getState().user.hasLogin).toBe(false)
  expect(await unsent()).toEqual([])
})
