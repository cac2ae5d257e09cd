/*
 * Acts as the app towards a running server: it encrypts passwords, signs each request and sends it
 * through the relay. A client keeps its session cookie between calls, so logIn must come before
 * requests that need a session. On top of that, askAs logs in a known user and reduces each reply
 * to a result or a code.
 */
import { constants, publicEncrypt } from 'node:crypto'
import { GUIDE, makeUsers } from './estate/users'
import { publicPasswordKey } from './passwordKey'
import { hmacOf, signatureOf } from './signing'

/** What the app's encryptor makes of a typed password. */
export function encryptPassword(password: string): string {
  const key = `-----BEGIN PUBLIC KEY-----\n${publicPasswordKey()}\n-----END PUBLIC KEY-----`
  // This padding is random, so the same password gives another text each time; compare what it
  // decrypts to, not the text.
  const padding = constants.RSA_PKCS1_PADDING
  return publicEncrypt({ key, padding }, Buffer.from(password)).toString('base64')
}

/** Logs in a user of the estate; a request then answers its result, or the code of the refusal. */
export async function askAs(address: string, name = GUIDE.name) {
  const client = createClient(address)
  // The name must belong to a made user, or this throws. The reply to the login is not checked, so
  // a failed one shows only in later answers.
  await client.logIn(name, makeUsers().find(user => user.name === name)!.password)
  return async (path: string, body?: object) => {
    const reply = await client.ask(path, body)
    if (reply.status !== 200) return reply.status
    // Replies come in two shapes: code with data, or Error with Result. A code wins over an Error,
    // and "0" or neither means success. So { Error: '25510032', Result: false } answers
    // "25510032", while { code: '0', data } answers the data.
    const { Error: error = '0', code = error, Result, data } = reply.body
    return code === '0' ? (Result ?? data) : code
  }
}
export type Ask = Awaited<ReturnType<typeof askAs>>

/** Asks the cloud service through a server's relay, as the browser build does. */
export function createClient(address: string, host = 'https://cloud.amperio.example') {
  // Held per client, so two clients can be logged in as different users at once.
  let cookie: string | undefined

  // The headers are merged last, so those in init add to the relay's address instead of replacing
  // it.
  const send = (url: string, init: RequestInit & { headers?: Record<string, string> } = {}) =>
    fetch(`${address}/-/relay`, {
      ...init,
      headers: { 'x-relay-url': encodeURIComponent(url), ...init.headers },
    })

  async function ask(path: string, record?: object, changed: Record<string, string> = {}) {
    const url = host + path
    // Signed and sent as the very same text. For a GET it is empty for signing but left out when
    // sending, since fetch refuses a GET with a body.
    const body = record ? JSON.stringify(record) : ''
    const signed = { method: record ? 'POST' : 'GET', url, headers: {}, body }
    // Taken once, because the header and the hmac must carry the same time.
    const timestamp = String(Date.now())
    const reply = await send(url, {
      method: signed.method,
      body: body || undefined,
      headers: {
        'content-type': 'application/json',
        'quarn-deviceid': 'A1',
        timestamp,
        hmac: hmacOf(signed, timestamp),
        'x-signature': signatureOf(signed),
        ...(cookie && { 'x-relay-cookie': cookie }),
        ...changed,
      },
    })
    // A reply that sets no cookie leaves the present one in use.
    cookie = reply.headers.get('x-relay-set-cookie') ?? cookie
    const text = await reply.text()
    return { status: reply.status, headers: reply.headers, body: text ? JSON.parse(text) : null }
  }

  const logIn = (userName: string, password: string) =>
    ask('/bff/zt/rest/mobile/login', { userName, password: encryptPassword(password) })

  return { send, ask, logIn }
}
