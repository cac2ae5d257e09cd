import { unwrapReply } from './unwrapReply'

const user = { Id: 7 }

test.each<[string, number, unknown, unknown]>([
  ['retCode 0000', 200, { retCode: '0000', retData: user }, user],
  ['Result, although the status is 201', 201, { Error: '0', Result: user }, user],
  ['Result with Error 200', 200, { Error: 200, Result: [1] }, [1]],
  ['an empty result', 200, { result: [] }, []],
  ['data, although it is false', 200, { code: 'x', data: false }, false],
  ['code 200 alone', 500, { code: '200' }, {}],
  ['Code and Data', 200, { Code: '0', Data: user }, user],
  ['code "0" with a message', 200, { code: '0', msg: 'ok' }, { code: '0', msg: 'ok' }],
  ['code 0 alone', 200, { code: 0 }, null],
  ['code "0" with a message and no data', 200, { code: '0', msg: 'ok', data: null }, null],
  ['no result and no error', 200, { Result: null, Error: '0' }, null],
  ['a "no" without an error', 200, { Result: false, Error: '0' }, false],
])('%s is a result', (_, status, body, result) => {
  expect(unwrapReply(status, body, null)).toEqual({ result })
})

test.each<[string, number, unknown]>([
  ['no known good sign', 503, { Error: '503', Result: user }],
  ['a status record', 401, { Result: false, Error: '401', response: null }],
  ['Result with an error code', 200, { Result: user, Error: '050001212003' }],
  ['a code with a message', 200, { code: 'E1', msg: 'm' }],
  ['a list with a bad status', 502, [1]],
])('%s is a failure', (_, status, body) => {
  expect(unwrapReply(status, body, null)).toEqual({ failure: body })
})

test.each([{ anything: 1 }, [1], null])('%j with a good status is not the service', body => {
  expect(unwrapReply(200, body, null)).toEqual({ failure: new Error('Network request failed') })
})

test('retCode 9999 tells its message', () => {
  const body = { retCode: '9999', retMsg: 'm' }
  expect(unwrapReply(200, body, null)).toEqual({ failure: { ...body, message: 'm' } })
})

test.each([
  ['a=1; Path=/, dssession=abc; Path=/', ' ; dssession=abc;'],
  ['dssession=abc,Max-Age=1800', ' ; dssession=abc;Max-Age=1800'],
  ['other=1; Path=/', undefined],
])('the cookie "%s" brings the session token "%s"', (setCookie, Token) => {
  expect(unwrapReply(200, { Result: user }, setCookie)).toEqual({ result: { ...user, Token } })
})
