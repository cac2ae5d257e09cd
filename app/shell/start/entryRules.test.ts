import { localStr } from '@/app/core/texts/localization'
import { answerFailure, onlyCustomer, whatToShow } from './entryRules'

test.each([
  [null, 5, 'launch'],
  [false, 5, 'login'],
  [true, 0, 'selection'],
  [true, 5, 'main'],
] as const)('logged in: %s, customer %s', (hasLogin, customerId, shown) => {
  expect(whatToShow(hasLogin, customerId)).toBe(shown)
})

test.each([
  ['403', true, { kind: 'alert', text: localStr('lang_permission_expired'), then: 'reload' }],
  ['008', true, { kind: 'alert', text: localStr('lang_account_deleted'), then: 'reload' }],
  ['403', false, { kind: 'logout' }],
  ['401', false, { kind: 'alert', text: localStr('lang_cookie_invalid'), then: 'logout' }],
  ['503', true, { kind: 'alert', text: localStr('lang_server_error'), then: 'nothing' }],
  ['404', true, { kind: 'alert', text: '404', then: 'nothing' }],
])('the failure %s (user known: %s)', (error, hasUser, answer) => {
  expect(answerFailure(error, hasUser)).toEqual(answer)
})

test('a customer is chosen for the user only when there is no other', () => {
  const customer = { id: 5 }
  expect(onlyCustomer([{ id: 1, customers: [customer] }])).toEqual({ id: 5, tenantId: 1 })
  expect(onlyCustomer([{ id: 1, customers: [customer, { id: 6 }] }])).toBeNull()
  expect(onlyCustomer([{ id: 1, customers: [customer] }, { id: 2 }])).toBeNull()
  expect(onlyCustomer(undefined)).toBeNull()
})
