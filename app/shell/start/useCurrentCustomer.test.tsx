import { act, renderHook, waitFor } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { secureStore } from '@/app/core/session/secureStore'
import { configureStore } from '@/app/shell/store/configureStore'
import { executeSql } from '@/app/offline/offlineDatabase'
import { answerAlert, openAlerts } from '@/app/ui/dialogs/modalAlert'
import { useCurrentCustomer } from './useCurrentCustomer'

jest.mock('@/platform/http', () => ({
  http: async () => ({ status: 200, header: () => null, text: async () => '{"data":[]}' }),
}))

async function start() {
  await secureStore.setCustomerInfo({ id: 3, tenantId: 9 })
  const store = configureStore()
  store.dispatch({ type: 'USER_SUCCESS', response: { Id: 7 } })
  const seen: unknown[] = []
  renderHook(() => seen.push(useCurrentCustomer().customerId), {
    wrapper: ({ children }: { children: ReactNode }) => (
      <Provider store={store}>{children}</Provider>
    ),
  })
  await act(async () => {})
  return { store, seen }
}

test('an entry that is built anew goes on with its customer, until the user logs out', async () => {
  const { store, seen } = await start()
  expect(new Set(seen)).toEqual(new Set([3]))
  act(() => void store.dispatch({ type: 'LOGOUT_SUCCESS' }))
  expect(seen.at(-1)).toBe(0)
})

test('who finds the unsent work of others, and keeps it, leaves the phone to them', async () => {
  await executeSql("update userinfo set name = '8'")
  await executeSql("insert into ticket_operation (ticket_id) values ('5')")
  const { seen } = await start()
  await waitFor(() => expect(openAlerts.get()).toHaveLength(1))
  expect(seen.at(-1)).toBe(3)
  await act(async () => answerAlert(openAlerts.get()[0]!.id, 0))
  expect(seen.at(-1)).toBe(0)
  expect(await executeSql('select ticket_id from ticket_operation')).toEqual([{ ticket_id: '5' }])
})
