/*
 * Tries server addresses before a login and reads from the login requests which host the app
 * really uses. Failed checks must leave the usual host in place. An accepted address must survive
 * a restart.
 */
import assert from 'node:assert/strict'
import { journey } from './support/journey'
import { askedFor, logInAgain, logOut } from './support/roads'

const [USUAL, OTHER] = ['cloud.amperio.example', 'support.amperio.example']

journey('a server address that fails its check is given up, one that passes is kept', async app => {
  // Undefined as long as no login has been sent.
  const hostOfLogin = () => askedFor(app, '/mobile/login').at(-1)?.host
  await app.open()
  await app.tap('login.agree')
  await app.tap('login.host')
  app.server.disturb({ address: `${OTHER}/healthz`, status: 500 })
  for (const address of [`https://${OTHER}/`, 'https://nowhere.example', `https://${OTHER}`]) {
    await app.type('host.input', address)
    await app.tap('host.done')
    await app.see('验证失败，请检测手机网络及核对服务器地址')
    await app.tap('OK')
  }
  await app.tap('toolbar.nav')
  await logInAgain(app)
  await app.see('main.frame')
  assert.equal(hostOfLogin(), USUAL)
  await logOut(app)

  await app.tap('login.host')
  // The blanks around the address are part of the test: it must be accepted in spite of them.
  await app.type('host.input', ` https://${OTHER} `)
  await app.tap('host.done')
  await app.miss('host.input')
  await app.restart()
  await logInAgain(app)
  await app.see('main.frame')
  assert.equal(hostOfLogin(), OTHER)
})
