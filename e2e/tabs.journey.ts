import { journey } from './support/journey'
import { logIn, queueChanges } from './support/roads'

journey('a second tab takes the app over, and its offline work with it', async app => {
  await app.open()
  await logIn(app)
  await app.see('main.frame')
  await queueChanges(app, 4)

  const first = await app.openTab()
  await app.see('应用已在此浏览器的另一个标签页中打开。')
  await app.tap('在此继续')
  await app.tap('main.tab.profile')
  await app.tap('profile.logout')
  await app.see('有4项更改尚未上传，退出登录后将被删除。')

  await app.turnTo(first)
  await app.see('应用已在此浏览器的另一个标签页中打开。')
  await app.tap('在此继续')
  await app.see('main.frame')
})
