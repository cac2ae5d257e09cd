/*
 * Checks which text a failure yields for the user, from the shapes in which failures arrive:
 * records, wrapped replies, errors and nothing.
 */
import { NETWORK_FAILURE } from '@/platform/http'
import { reasonOf } from './reasonOf'

// The same field `Error` may hold a code or a sentence: one with digits and no spaces, like "403",
// is passed over, and then the wrapped response is asked.
test.each<[string, unknown, string]>([
  ['the ticket modules', { code: '500', msg: '工单已提交' }, '工单已提交'],
  ['the older services', { Result: null, Error: '040001', Message: 'No right' }, 'No right'],
  ['a code alone', { Error: '050001212008' }, ''],
  ['a text in the place of the code', { Error: '没有数据权限' }, '没有数据权限'],
  ['a refusal with its reply', { Error: '403', response: { message: 'Not yours' } }, 'Not yours'],
  ['a page of a proxy', { Error: '503', response: { message: '<html>' } }, ''],
  [
    'no connection',
    new Error(NETWORK_FAILURE),
    'Failed to load, please check your network setting',
  ],
  ['a fault of our own', new TypeError('x is undefined'), ''],
  ['nothing', null, ''],
])('%s', (_, failure, reason) => {
  expect(reasonOf(failure)).toBe(reason)
})
