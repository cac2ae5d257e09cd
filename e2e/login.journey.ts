/*
 * Covers the login from both sides: a new user who has to consent and choose a customer, and a
 * user whose attempts fail one after another. The recorded login requests show whether something
 * was sent at all. In the second journey the order matters, since name and password stay in the
 * form and later attempts only tap the button.
 */
import assert from 'node:assert/strict'
import { journey } from './support/journey'
import { askedFor, logIn, logInAgain, userNamed } from './support/roads'

const LOGIN = '/mobile/login'

journey('a new user reads the terms, agrees, chooses a customer and stays logged in', async app => {
  await app.open()
  await app.see('login.consentDialog')
  await app.tap('login.terms.privacy')
  await app.page.frameLocator('iframe').getByRole('heading').first().waitFor()
  await app.tap('toolbar.nav')

  // Without consent nothing is sent.
  await logInAgain(app, userNamed('lin.yue'))
  await app.tap('login.reject')
  await app.tap('login.submit')
  // Two taps on the button have sent nothing so far: one led to the consent question, the other
  // came after its rejection.
  assert.equal(askedFor(app, LOGIN).length, 0)
  await app.tap('login.agree')
  await app.tap('login.submit')

  await app.tap('华南设施运维中心')
  await app.tap('南沙冷冻食品厂')
  for (const tab of ['overview', 'assetManager', 'ticket', 'alarm'])
    await app.see(`main.tab.${tab}`)

  await app.page.reload()
  await app.tap('main.tab.profile')
  await app.see('南沙冷冻食品厂')
  // The reload restored user and customer without a second login.
  assert.equal(askedFor(app, LOGIN).length, 1)
})

journey('a login goes wrong in every way before it goes right', async app => {
  const { name, password } = userNamed('chen.jie')
  await app.open()
  // The letters of the name are swapped on purpose, while the password is right.
  await logIn(app, { name: 'chen.jei', password })
  await app.see('login.hint')
  await logInAgain(app, { name, password: 'Ampere#2024' })
  await app.see('您输入的用户名或密码错误')

  await app.type('login.password', password)
  // Typing a new password takes the hint away before the next attempt.
  await app.miss('login.hint')
  app.server.disturb({ address: LOGIN, lost: 'request' })
  await app.tap('login.submit')
  await app.see('加载失败，请检查您的网络设置')
  await app.tap('好')

  app.server.disturb({ address: LOGIN, status: 500 })
  await app.tap('login.submit')
  await app.see('系统正在升级，马上变身回来')
  await app.tap('好')

  // As a firewall answers.
  app.server.disturb({ address: LOGIN, status: 403 })
  await app.tap('login.submit')
  await app.see('未知错误')
  await app.tap('好')
  // The failures must not have emptied the form, which the next attempts rely on.
  assert.equal(await app.find('login.user').inputValue(), name)

  // The answer got lost after the service had opened a session.
  app.server.disturb({ address: LOGIN, lost: 'answer' })
  await app.tap('login.submit')
  await app.tap('好')

  // The login is through, but the code of the main frame does not come at first.
  await app.page.route(/\/MainView-/, route => route.abort(), { times: 1 })
  // Only the first load of that code is aborted, so the main frame can appear only if the app
  // loads it again.
  await app.tap('login.submit')
  await app.see('main.frame')
  // The aborted load is the one failure expected; splice also takes it off the list.
  assert.deepEqual(app.failures.splice(0), ['Console: Failed to load resource: net::ERR_FAILED'])
})
