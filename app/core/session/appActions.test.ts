import { getPhoneAuthCode } from './appActions'

test('a number that someone typed stays one piece of the path', () => {
  expect(getPhoneAuthCode('138/../x?').url).toBe(
    '/qoxapi/api/user/generatephoneauthcode/138%2F..%2Fx%3F',
  )
})
