import type { AppAction } from '@/app/core/common/actions'
import { errorSlice } from './errorSlice'

const after = (action: AppAction, held: string | null = 'held') => errorSlice.reducer(held, action)

test.each([
  ['a restated text', '工单已关闭无法接单', '工单已关闭无法接单'],
  ['a failure without a connection', new Error('Network request failed'), /check your network/],
  ['another message', { message: 'Out of order' }, 'Out of order'],
  ['a refusal', { Result: false, Error: '401' }, '401'],
  ['a deleted account', { Error: '050001212008' }, '008'],
  ['an unknown code', { Error: '050001212007' }, 'Unknown Error'],
  ['a code nobody shows', { Error: '500' }, 'held'],
  ['a failure that a slice keeps to itself', null, 'held'],
  ['no failure', undefined, 'held'],
])('%s', (_, error, slot) => {
  expect(after({ type: 'A_FAILURE', error })).toMatch(slot)
})

test('a lost answer raises no alert where the screen says so itself, and a refusal does', () => {
  const failed = { type: 'A_FAILURE', isQuiet: 'whenLost' }
  expect(after({ ...failed, error: new Error('Network request failed') })).toBe('held')
  expect(after({ ...failed, error: { Error: '401' } })).toBe('401')
})

test.each(['RESET_ERROR_MESSAGE', 'LOGOUT_SUCCESS'])('%s frees the slot', type => {
  expect(after({ type, error: 'late' })).toBeNull()
})

test.each([
  ['no answer', new Error('Network request failed'), 'held'],
  ['a service out of order', { Error: '503' }, 'held'],
  ['an ended session', { Error: '401' }, '401'],
  ['a deleted account', { Error: '050001212008' }, '008'],
])('a quiet request leaves %s', (_, error, slot) => {
  expect(after({ type: 'A_FAILURE', error, isQuiet: true })).toBe(slot)
})
