/*
 * Restarts the app offline and expects the stored user and customer, then logs out and shows that
 * a new login needs the network.
 */
import { journey } from './support/journey'
import { logIn, logInAgain, logOut, userNamed } from './support/roads'

journey('a start without a network shows what the phone holds', async app => {
  const user = userNamed('zhao.lei')
  await app.open()
  await logIn(app, user)
  await app.tap('浦江国际中心')
  await app.see('main.frame')

  await app.goOffline()
  await app.restart()
  await app.see('main.tab.ticket')
  await app.see('main.tab.alarm')
  await app.tap('main.tab.profile')
  await app.see('赵磊')
  await app.see('浦江国际中心')

  // Whoever logs out down there has to come up again.
  await logOut(app)
  await logInAgain(app, user)
  await app.see('加载失败，请检查您的网络设置')
  await app.tap('好')
  await app.goOnline()
  // Only the button is tapped: name and password are still in the form.
  await app.tap('login.submit')
  await app.see('浦江国际中心')
})
