import { record } from '@/service/replies'
import { journey } from './support/journey'
import { logIn, logInAgain, logOut, userNamed } from './support/roads'

journey('an account ends only where the service agrees', async app => {
  const user = userNamed('he.ting')
  await app.open()
  await logIn(app, userNamed('wu.admin'))
  await app.tap('main.tab.profile')
  await app.tap('profile.row.deregister')
  await app.tap('注销')
  await app.see('租户初始管理员不可以注销！')
  await app.tap('好')
  await logOut(app)

  // What else still loads would be refused, too, and say that the session has ended.
  const release = await app.holdAnswers(/(?<!login|deregister|current)$/)
  await logInAgain(app, user)
  await app.tap('main.tab.profile')
  await app.tap('profile.row.deregister')
  app.server.disturb({ address: '/deregister', lost: 'answer' })
  await app.tap('注销')
  await app.see('login.user')
  release()
  await logInAgain(app, user)
  await app.see('login.hint')
})

journey('a newer version is offered, and a forced one is not passed by', async app => {
  const offer = (ForceUpdate: string) => {
    const body = record({ NewVersion: 'V2.0.0', ForceUpdate, UpgradeUrl: '/favicon.ico' })
    app.server.disturb({ address: '/versionConfig', status: 200, body })
  }
  offer('0')
  await app.open()
  await logIn(app)
  await app.see('请更新至Amperio V2.0.0，马上体验！')
  await app.tap('取消')
  await app.see('个人中心, 有新版本')

  const visitPage = async () => {
    const opening = app.page.context().waitForEvent('page')
    const [opened] = await Promise.all([opening, app.tap('立即更新')])
    await opened.close()
  }
  offer('1')
  await app.page.reload()
  await visitPage()
  await visitPage()
  await app.see('立即更新')
  await app.miss('取消')
})
