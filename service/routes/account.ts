/*
 * Handles registration, changes to the user's own data, and the removal of the account, all
 * directly on the shared `estate.users` array. Registration runs over three open routes: one
 * checks that the telephone number is free, one checks the code, and the last checks both again
 * before it adds the user. The other routes, apart from the e-mail check for a password reset,
 * work on the `user` that the request carries. Most refusals are normal answers with a code that
 * tells the reason.
 */
import { bodyOf, ID, TEXT } from '../bodies'
import { customersOf } from '../estate/estate'
import { userRecord } from '../estate/userRecord'
import { refuse, type Feature } from '../feature'
import { decryptPassword } from '../passwordKey'
import { answer, fault, refusal, result } from '../replies'
import { codeOf } from './login'

/**
 * The underscore is listed separately because `\w` includes it. A space counts towards the length
 * but not as a symbol; "Abcdef1!" just passes.
 */
const isStrong = (password: string) =>
  password.length >= 8 && [/\d/, /[a-z]/, /[A-Z]/, /[^\w\s]|_/].every(kind => kind.test(password))

/** Registration and the user's own account. */
export const accountRoutes: Feature = (cloud, estate) => {
  const withPhone = (mobile: string) => estate.users.find(({ phone }) => phone === mobile)

  cloud.post<{ Body: { mobile: string } }>(
    '/qoxapi/api/user/regauthcode',
    { schema: bodyOf({ mobile: TEXT }), config: { open: true } },
    ({ body }) => (withPhone(body.mobile) ? fault('050001212111') : result(true)),
  )

  cloud.post<{ Body: { mobile: string; code: string } }>(
    '/qoxapi/api/user/validateregauthcode',
    { schema: bodyOf({ mobile: TEXT, code: TEXT }), config: { open: true } },
    ({ body }) => (body.code === codeOf(body.mobile) ? result(true) : fault('050001212601')),
  )

  // The earlier steps leave no trace here, so code and number are checked anew. The order of the
  // checks decides which code is reported when several things are wrong.
  cloud.post<{ Body: Record<'Telephone' | 'AuthCode' | 'Name' | 'Email' | 'Password', string> }>(
    '/qoxapi/api/user/reg',
    {
      schema: bodyOf({ Telephone: TEXT, AuthCode: TEXT, Name: TEXT, Email: TEXT, Password: TEXT }),
      config: { open: true },
    },
    ({ body }) => {
      // A password that can't be decrypted becomes empty and so fails `isStrong` below.
      const password = decryptPassword(body.Password) ?? ''
      if (body.AuthCode !== codeOf(body.Telephone)) return fault('050001212601')
      if (withPhone(body.Telephone)) return fault('050001210026')
      if (estate.users.some(({ name }) => name === body.Name)) return fault('050001210025')
      if (!isStrong(password)) return fault('050001210028')
      // One above the highest id in use. The new user has no customers yet, so `ownCustomer`
      // refuses every customer number for them.
      estate.users.push({
        id: Math.max(...estate.users.map(({ id }) => id)) + 1,
        name: body.Name,
        password,
        realName: body.Name,
        phone: body.Telephone,
        email: body.Email,
        customers: [],
        privileges: [],
      })
      return result(true)
    },
  )

  cloud.post<{ Body: { userName: string; email: string; isSure: 0 | 1 } }>(
    '/qoxapi/api/user/ResetPassword/Email',
    {
      schema: bodyOf({ userName: TEXT, email: TEXT, isSure: { enum: [0, 1] } }),
      config: { open: true },
    },
    ({ body }) => {
      const user = estate.users.find(({ name }) => name === body.userName)
      if (!user) return fault('050001312008')
      return user.email === body.email ? result(true) : fault('050001312101')
    },
  )

  cloud.get<{ Params: { value: string } }>(
    '/qoxapi/api/user/setprivacy/:value',
    ({ params, user }) => {
      // Any other value, "0" or "TRUE" for instance, withdraws the consent.
      user.hasAgreedPrivacy = ['1', 'true'].includes(params.value)
      return result(true)
    },
  )

  cloud.post<{ Body: { Telephone?: string; Email?: string; RealName?: string } }>(
    '/qoxapi/api/user/update',
    { schema: bodyOf({}, { Telephone: TEXT, Email: TEXT, RealName: TEXT }) },
    ({ body, user }) => {
      // A field that is left out keeps its stored value. The stored number is checked too, even if
      // only the name changes.
      const phone = body.Telephone ?? user.phone
      if (!/^\d{11}$/.test(phone)) return fault('050001210008')
      // A number that nobody has falls back to `user`, and users may send their own number again;
      // only somebody else's is refused.
      if ((withPhone(phone) ?? user) !== user) return fault('050001210026')
      const { Email = user.email, RealName = user.realName } = body
      Object.assign(user, { phone, email: Email, realName: RealName })
      return result(userRecord(user))
    },
  )

  cloud.post<{ Body: { id: number | string; file: string } }>(
    '/qoxapi/api/user/profile/avatar/upload',
    { schema: bodyOf({ id: ID, file: TEXT }) },
    ({ body, user }) => {
      // The id may arrive as text, hence the conversion before comparing.
      if (Number(body.id) !== user.id) throw refuse(403, 'This account is not yours.')
      const key = `avatar-${user.id}.jpg`
      // Drops a prefix such as "data:image/jpeg;base64," if there is one; bare base64 passes
      // unchanged.
      estate.files.set(key, Buffer.from(body.file.replace(/^data:[^,]*,/, ''), 'base64'))
      return result(key)
    },
  )

  cloud.get<{ Params: { id: string } }>(
    '/bff/comp-auth/rest/ChangeServiceProvider/:id',
    ({ params, user }) => {
      // Route parameters are text, so `tenantId` is compared as text. Nothing is switched here:
      // the answer only says whether the provider is among the user's customers.
      const isOurs = customersOf(user).some(({ tenantId }) => String(tenantId) === params.id)
      return isOurs ? result(true) : fault('050001312905')
    },
  )

  cloud.post('/bff/zt/rest/mobile/user/deregister', ({ user }) => {
    // A user with a `refusal` keeps both account and sessions; its two parts are the code and the
    // message.
    if (user.refusal) return refusal(...user.refusal)
    // Matches by user id and ignores the token, so the session that sent this request is included.
    estate.endSessions((_token, { id }) => id === user.id)
    // `indexOf` compares by identity: `user` has to be the very object in the array, not a copy,
    // or -1 would make `splice` take out the last user.
    estate.users.splice(estate.users.indexOf(user), 1)
    return answer(true)
  })
}
