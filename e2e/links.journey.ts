/*
 * Starts the app with a link in its address and checks that the linked screen opens once the user
 * is logged in and closes by the back button. A user without the right gets a notice instead.
 */
import { journey } from './support/journey'
import { logIn, userNamed } from './support/roads'

journey('a link opens its screen after the login, and the back button closes it', async app => {
  await app.open('/?type=ticket&id=15')
  await logIn(app)
  await app.see('toolbar.nav')
  await app.page.goBack()
  await app.miss('toolbar.nav')

  // No login step follows: the session of the first start still holds.
  await app.restart('/?type=command_bill&id=2001003')
  await app.see('toolbar.nav')
  await app.page.goBack()
  await app.miss('toolbar.nav')
  await app.tap('main.tab.profile')
  await app.tap('profile.row.customer')
  await app.see('customers.list')
  await app.page.goBack()
  await app.miss('customers.list')
  await app.see('profile.logout')
})

journey('a link tells who may not open it', async app => {
  await app.open('/?type=ticket&id=15')
  await logIn(app, userNamed('sun.hao'))
  await app.notice('您没有这一项的查看权限，请联系系统管理员')
})
