/*
 * Drives a switch to another customer while two changes are still unsent, first cancelled and then
 * confirmed. Both tries share the same steps up to the warning, and the headers of the latest
 * alarm count request tell which customer the app acts for. The cancelled try has to come first,
 * because confirming gives up the queued changes that the warning needs.
 */
import assert from 'node:assert/strict'
import { userRecord } from '@/service/estate/userRecord'
import { answer } from '@/service/replies'
import { journey } from './support/journey'
import { answerTo, askedFor, logIn, queueChanges, userNamed } from './support/roads'

journey('another customer is chosen, but not at the price of unsent work', async app => {
  const choose = async () => {
    await app.tap('profile.row.customer')
    await app.tap('customers.back')
    await app.tap('华南设施运维中心')
    await app.tap('深湾科技大厦')
    await app.see('有2项更改尚未上传，切换客户后将被删除。')
  }
  /** For whom the service was last asked for alarms. */
  const askedLast = () => {
    // At least one count must have been requested by now, or the destructuring throws.
    const { headers } = askedFor(app, '/alarmCount').at(-1)!
    return [headers['x-tenant'], headers.generic_field]
  }

  await app.open()
  await logIn(app, userNamed('lin.yue'))
  await app.tap('华东智慧能源服务有限公司')
  await app.tap('临港精密制造有限公司')
  await app.tap('main.tab.profile')
  await app.see('临港精密制造有限公司')
  await queueChanges(app, 2)

  await choose()
  await app.tap('取消')
  await app.tap('customers.close')
  await app.see('临港精密制造有限公司')
  assert.deepEqual(askedLast(), ['101', '2001'])

  // The user has fewer rights at this customer.
  const record = userRecord({ ...userNamed('lin.yue'), privileges: ['3135'] })
  app.server.disturb({ address: '/user/current', status: 200, body: answer(record) })
  await choose()
  // The wait is set up before the tap, so that a quick answer isn't missed.
  await Promise.all([answerTo(app, '/alarmCount'), app.tap('删除并继续')])
  await app.miss('customers.list')
  await app.miss('main.tab.assetManager')
  await app.tap('main.tab.profile')
  await app.see('深湾科技大厦')
  assert.deepEqual(askedLast(), ['102', '3001'])
})
