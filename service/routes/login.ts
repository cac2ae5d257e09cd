/*
 * Users log in by name and password or by telephone and code, and both ways end in logIn, which
 * opens the session. The token of that session travels in a cookie, and logging out ends the
 * session with the token of the request. Routes that must work without a session are marked open,
 * which the one for the current user is not.
 */
import type { FastifyReply } from 'fastify'
import { randomBytes } from 'node:crypto'
import { bodyOf, TEXT } from '../bodies'
import type { User } from '../estate/users'
import { userRecord } from '../estate/userRecord'
import type { Feature } from '../feature'
import { decryptPassword } from '../passwordKey'
import { answer, fault, result, taken } from '../replies'

const NO_SUCH_USER = '25510001'
const WRONG_PASSWORD = '25510032'
const UNREADABLE_PASSWORD = '25510023'
const NO_SUCH_PHONE = '050001212602'
const WRONG_CODE = '050001212601'

/** Nobody gets a message from here: the code of a telephone is its last six digits. */
export const codeOf = (phone: string) => phone.slice(-6)

export const loginRoutes: Feature = (cloud, estate) => {
  // Reached only after the password or code has matched. The session token goes into the cookie
  // alone; apiToken is a separate value of 24 random bytes, 32 characters in base64url, and is not
  // stored here.
  const logIn = (user: User, reply: FastifyReply) => {
    reply.header('set-cookie', `dssession=${estate.openSession(user)}; Path=/; HttpOnly`)
    return result({ ...userRecord(user), apiToken: randomBytes(24).toString('base64url') })
  }

  cloud.post<{ Body: { userName: string; password: string } }>(
    '/bff/zt/rest/mobile/login',
    { schema: bodyOf({ userName: TEXT, password: TEXT }), config: { open: true } },
    ({ body }, reply) => {
      const user = estate.users.find(({ name }) => name === body.userName)
      if (!user) return fault(NO_SUCH_USER)
      const password = decryptPassword(body.password)
      // Null marks a text that could not be decrypted and gets its own code, so it is not mistaken
      // for a wrong password.
      if (password === null) return fault(UNREADABLE_PASSWORD)
      return password === user.password ? logIn(user, reply) : fault(WRONG_PASSWORD)
    },
  )

  // Tells whether a user has this telephone. No code is made or stored, because codeOf derives it
  // again at login.
  cloud.post<{ Params: { phone: string } }>(
    '/qoxapi/api/user/generateauthcode/:phone',
    { config: { open: true } },
    ({ params }) =>
      estate.users.some(({ phone }) => phone === params.phone)
        ? result(true)
        : fault(NO_SUCH_PHONE),
  )

  cloud.post<{ Body: { mobile: string; code: string } }>(
    '/qoxapi/api/user/authlogin',
    { schema: bodyOf({ mobile: TEXT, code: TEXT }), config: { open: true } },
    ({ body }, reply) => {
      const user = estate.users.find(({ phone }) => phone === body.mobile)
      if (!user) return fault(NO_SUCH_PHONE)
      // A telephone ending in 5550123 has the code 550123. It is compared as text, so leading
      // zeros count.
      return body.code === codeOf(user.phone) ? logIn(user, reply) : fault(WRONG_CODE)
    },
  )

  cloud.post('/bff/zt/rest/user/current', ({ user }) => answer(userRecord(user)))

  // Whoever learns that their session has expired logs out without one: there is nothing to end.
  cloud.post('/bff/zt/rest/mobile/logout', { config: { open: true } }, ({ sessionToken }) => {
    // Just the token of this request matches, so other sessions of the same user stay open.
    estate.endSessions(token => token === sessionToken)
    return taken
  })
}
