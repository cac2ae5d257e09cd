/*
 * Tests the running server over HTTP, from login and sessions to the relay and the test controls.
 * One server serves all tests, and each test makes clients of its own, so cookies are not shared.
 * Because the state is renewed after each test, a test may remove users or end sessions without
 * harming the next.
 */
import { GUIDE } from './estate/users'
import { startServer, type Server } from './server'
import { createClient } from './testClient'

let server: Server
beforeAll(async () => {
  // Port 0 takes any free port. Without isTest, calls would bypass the controls, and neither
  // disturb nor requests would have an effect.
  server = await startServer({ port: 0, isTest: true })
})
// Builds new hosts and clears the controls, while the server keeps running at the same address.
afterEach(() => server.reset())
afterAll(() => server.close())

const LOGIN = '/bff/zt/rest/mobile/login'
const CURRENT = '/bff/zt/rest/user/current'
const HIERARCHY = '/bff/zt/rest/common/hierarchyListV2'

/**
 * The client's functions share their cookie through a closure, so the spread copy stays logged in.
 */
async function loggedIn(name = GUIDE.name, password = GUIDE.password) {
  const client = createClient(server.address)
  const { body } = await client.logIn(name, password)
  return { ...client, user: body.Result }
}

test('a user logs in, and sees their own customers only', async () => {
  const { ask, user } = await loggedIn()
  expect(user).toMatchObject({ Name: GUIDE.name, CustomerId: 2001, tenantId: 101 })

  const own = await ask(HIERARCHY, { customerId: 2001, treeType: 'fmhc', type: 1 })
  expect(own.body.data[0]).toMatchObject({ parentId: 0, privilege: true })
  expect((await ask(HIERARCHY, { customerId: 3001 })).status).toBe(403)
  // Another customer is refused when a header names it, just as when the body does.
  expect((await ask(CURRENT, { none: null }, { generic_field: '3001' })).status).toBe(403)
})

test.each([
  ['a wrong password', GUIDE.name, 'Ampere#2024', '25510032'],
  ['an unknown user', 'nobody', GUIDE.password, '25510001'],
])('%s is refused by its code', async (_, name, password, code) => {
  const { body } = await createClient(server.address).logIn(name, password)
  expect(body).toEqual({ Error: code, Result: false })
})

test('a wrong signature, a missing field and an ended session are refused', async () => {
  const { ask } = await loggedIn()
  // Changed headers are laid over the computed ones, so this replaces a valid signature with one
  // of the right length.
  const forged = await ask(CURRENT, { none: null }, { 'x-signature': 'f'.repeat(64) })
  expect([forged.status, forged.body.message]).toEqual([
    400,
    expect.stringContaining('X-Signature'),
  ])
  expect((await ask(LOGIN, { userName: GUIDE.name })).status).toBe(400)
  // The next request is signed correctly, so its 401 comes from the ended session and not from the
  // signature.
  server.expireSessions()
  expect((await ask(CURRENT, { none: null })).status).toBe(401)
})

test('the first administrator stays, others can leave', async () => {
  const path = '/bff/zt/rest/mobile/user/deregister'
  const admin = await loggedIn('wu.admin', 'Founder#100')
  expect((await admin.ask(path, {})).body.code).toBe('E000098')
  const guest = await loggedIn('he.ting', 'Goodbye#365')
  expect((await guest.ask(path, {})).body.code).toBe('0')
  // After leaving, the same name and password get the code of an unknown user, not that of a wrong
  // password.
  expect((await guest.logIn('he.ting', 'Goodbye#365')).body.Error).toBe('25510001')
})

test('the relay reaches known hosts only, and serves its own pages only', async () => {
  const { send } = createClient(server.address)
  const unknown = await send('https://elsewhere.example/healthz')
  expect([unknown.status, unknown.headers.get('x-relay-failed')]).toEqual([502, '1'])

  const health = 'https://support.amperio.example/healthz'
  // The same address answers 200 without the foreign headers, which shows that the two refusals
  // below come from the origin checks.
  expect((await send(health, { method: 'POST' })).status).toBe(200)
  const foreign = { origin: 'https://elsewhere.example' }
  expect((await send(health, { headers: foreign })).status).toBe(403)
  expect((await send(health, { headers: { 'sec-fetch-site': 'cross-site' } })).status).toBe(403)

  const page = encodeURIComponent('https://static.amperio.example/app/en/privacy.htm')
  const shown = await fetch(`${server.address}/-/page?url=${page}`)
  expect(await shown.text()).toContain('<h1>Privacy Notice</h1>')
})

test('answers can be replaced or lost, and secrets stay out of the list of requests', async () => {
  const { ask } = await loggedIn()
  // Each disturbance is used up by one matching request, in the order given: first the replaced
  // 500, then the lost answer, seen as 502, then the normal 200.
  server.disturb({ address: CURRENT, status: 500, body: { why: 'test' } })
  server.disturb({ address: CURRENT, lost: 'answer' })
  // The awaits run one after another; sent side by side, the requests could meet the disturbances
  // in another order.
  const answers = [await ask(CURRENT, {}), await ask(CURRENT, {}), await ask(CURRENT, {})]
  expect(answers.map(({ status }) => status)).toEqual([500, 502, 200])

  // The login is the first request since the last reset. The password must be masked even though
  // the client sends it encrypted.
  const [login] = server.requests()
  expect(login).toMatchObject({ path: LOGIN, body: { userName: GUIDE.name, password: '***' } })
})
