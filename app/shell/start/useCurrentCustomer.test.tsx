import { act, renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { secureStore } from '@/app/shell/session/secureStore'
import { configureStore } from '@/app/shell/store/configureStore'
import { useCurrentCustomer } from './useCurrentCustomer'

jest.mock('@/platform/http', () => ({
  http: async () => ({ status: 200, header: () => null, text: async () => '{"data":[]}' }),
}))

test('an entry that is built anew goes on with its customer, until the user logs out', async () => {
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
  expect(new Set(seen)).toEqual(new Set([3]))
  act(() => void store.dispatch({ type: 'LOGOUT_SUCCESS' }))
  expect(seen.at(-1)).toBe(0)
})
