/*
 * Checks, for single failure codes, both the progress that the reducer stores and the error that
 * is left for an alert.
 */
import { regSlice } from './regSlice'

const START = regSlice.reducer(undefined, { type: 'START' })

// The last five digits count: '050001212600' is read as '12600', which means an alert in one step
// and screen state 6 in another.
test.each([
  ['REG_AUTHCODE_FAILURE', '050001212111', { isGetCodePosting: 4 }, null],
  ['REG_AUTHCODE_FAILURE', '050001212600', { isGetCodePosting: 2 }, '验证码已过期，请重新获取'],
  ['VALIDE_REG_AUTHCODE_FAILURE', '050001212600', { isValidCodePosting: 6 }, null],
  ['REG_FAILURE', '050001212600', { isRegPosting: 4 }, '验证码已过期，请重新获取'],
  ['REG_FAILURE', '050001210028', { isRegPosting: 6 }, null],
  ['REG_FAILURE', '050001219999', { isRegPosting: 2 }, { Error: '050001219999' }],
])('%s with %s', (type, Error, progress, alert) => {
  const action = { type, error: { Error } }
  expect(regSlice.reducer(START, action)).toEqual({ ...START, ...progress })
  expect(regSlice.restateError?.(action, START)).toEqual(alert)
})
