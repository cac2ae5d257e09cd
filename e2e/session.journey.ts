import assert from 'node:assert/strict'
import { userRecord } from '@/service/estate/userRecord'
import { answer } from '@/service/replies'
import type { App } from './support/app'
import { journey } from './support/journey'
import {
  answerTo,
  askedFor,
  logIn,
  logInAgain,
  logOut,
  queueChanges,
  userNamed,
} from './support/roads'

const EXPIRED = '登录失效，请重新登录'

async function chooseServer(app: App, address: string) {
  await app.tap('login.host')
  await app.type('host.input', address)
  await app.tap('host.done')
  await app.miss('host.input')
}

journey('a session expires in use, and the unsent work waits for its user', async app => {
  const owner = userNamed('chen.jie')
  await app.open()
  // The refusal below is for the counts of the next start.
  await Promise.all([answerTo(app, '/alarmCount', 2), logIn(app, owner)])
  await app.see('main.frame')
  await queueChanges(app, 3)

  app.server.disturb({ address: '/alarmCount', status: 401 })
  await app.page.reload()
  await app.see(EXPIRED)
  await app.tap('好')

  // A colleague who takes the phone leaves it to them.
  await logInAgain(app, userNamed('wu.admin'))
  await app.see('有3项更改尚未上传，切换客户后将被删除。')
  await app.tap('取消')

  // The same user name is somebody else at another server.
  await chooseServer(app, 'https://support.amperio.example')
  await logInAgain(app, owner)
  await app.see('有3项更改尚未上传，切换客户后将被删除。')
  await app.tap('取消')
  await chooseServer(app, 'https://cloud.amperio.example')

  await logInAgain(app, owner)
  await app.tap('main.tab.profile')
  await app.tap('profile.logout')
  await app.see('有3项更改尚未上传，退出登录后将被删除。')
})

journey(
  'a session expires over a log that is half written, and its user goes on there',
  async app => {
    await app.open()
    await logIn(app)
    await app.tap('main.tab.ticket')
    await app.tap('空压机频繁跳闸排查')
    await app.tap('ticket.writeLog')
    await app.type('note.text', '已更换接触器，')

    // The save is refused first: an alert about what else still loads would cover the button.
    app.server.disturb({ address: '/ticket/addLog', status: 401 })
    await Promise.all([answerTo(app, '/ticket/addLog'), app.tap('note.save')])
    app.server.expireSessions()
    await app.see(EXPIRED)
    await app.tap('好')
    await logInAgain(app)
    await app.see('note.save')
    assert.equal(await app.find('note.text').inputValue(), '已更换接触器，')
    await app.type('note.text', '已更换接触器，试运行正常。')
    await app.tap('note.save')
    await app.miss('note.save')
    await app.see('已更换接触器，试运行正常。')
  },
)

journey('a session expires while its user looks for another customer', async app => {
  const user = userNamed('lin.yue')
  await app.open()
  await logIn(app, user)
  await app.tap('customers.row.101')
  await app.tap('customers.row.2001')
  await app.tap('main.tab.profile')
  await app.tap('profile.row.customer')
  await app.see('customers.row.2002')
  await app.tap('customers.back')

  // Only the list is refused: what else still loads would say it first.
  app.server.disturb({ address: 'getMyCustomsByTenantId', status: 401 })
  await app.tap('customers.row.102')
  await app.see(EXPIRED)
  await app.tap('好')
  await app.miss('customers.list')
  await logInAgain(app, user)
  await app.see('customers.row.102')
})

journey('the next user of the phone sees nothing of the last one', async app => {
  const alarms = (count: number) =>
    app.server.disturb({ address: '/alarmCount', status: 200, body: answer(count), times: 2 })
  await app.open()
  const release = await app.holdAnswers(/alarmCount|getMyTenantList|hierarchyListV2/)
  alarms(44)
  await logIn(app, userNamed('chen.jie'))
  await app.see('main.frame')
  await queueChanges(app, 1)
  await logOut(app)
  assert.equal(await app.find('login.user').inputValue(), '')

  alarms(3)
  await logInAgain(app, userNamed('he.ting'))
  await app.see('main.frame')
  // What the service still had to say to the last user arrives, too.
  release()
  await app.see('报警管理, 未解除报警：6')
  await app.tap('main.tab.profile')
  await app.see('深湾科技大厦')
  await app.tap('profile.logout')
  await app.see('您要退出这个账号吗？')
  const shown = await app.page.locator('body').innerText()
  assert.doesNotMatch(shown, /chen\.jie|陈杰|临港|尚未上传/)
})

journey('rights are withdrawn in use, and the tabs follow', async app => {
  const user = userNamed('chen.jie')
  const record = userRecord({ ...user, privileges: ['10050'] })
  app.server.disturb({ address: '/user/current', status: 200, body: answer(record), times: 2 })
  app.server.disturb({ address: '/alarmCount', status: 403 })
  await app.open()
  await logIn(app, user)
  await app.see('main.tab.assetManager')
  await app.see('您的功能权限已失效')
  await app.tap('好')
  await app.miss('main.tab.assetManager')
  await app.see('main.tab.ticket')
})

journey('the service refuses a request for good, and its user works on', async app => {
  app.server.disturb({ address: '/alarmCount', status: 403, times: 1000 })
  await app.open()
  // Two requests count the alarms: a refusal that comes after the tap is told again.
  await Promise.all([answerTo(app, '/alarmCount', 2), logIn(app)])
  await app.see('您的功能权限已失效')
  await Promise.all([answerTo(app, '/user/current'), app.tap('好')])
  const { length } = askedFor(app, '/alarmCount')
  await app.page.evaluate("document.dispatchEvent(new Event('visibilitychange'))")
  await app.page.waitForTimeout(500)
  assert.equal(askedFor(app, '/alarmCount').length, length)
  await logOut(app)
})

journey('rights were withdrawn, which the service tells late', async app => {
  const user = userNamed('chen.jie')
  const record = userRecord({ ...user, privileges: ['10050'] })
  await app.open()
  await logIn(app, user)
  await app.see('main.tab.assetManager')

  // Until then, the user of the last time works on with the rights of then.
  app.server.disturb({ address: '/user/current', delay: 6000, status: 200, body: answer(record) })
  await app.page.reload()
  await app.see('main.tab.assetManager')
  await app.miss('main.tab.assetManager')
  await app.see('main.tab.ticket')

  // They are given back, which a start without a network can't know.
  await app.goOffline()
  await app.restart()
  await app.see('main.tab.ticket')
  await app.miss('main.tab.assetManager')
  await app.goOnline()
  await app.see('main.tab.assetManager')
})
