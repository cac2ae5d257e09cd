import assert from 'node:assert/strict'
import { galleryJourney } from './support/journey'
import { askedFor, openGallery } from './support/roads'

const NEW_LOG = 'assets.log.200190001'

galleryJourney('a field log whose answer got lost is there once, and is deleted', async app => {
  await openGallery(app, 'Asset nodes')
  await app.tap('设备')
  await app.tap('alarms.node')
  await app.tap('维护日志')
  await app.tap('assets.row.log')
  await app.tap('assets.log.add')
  await app.type('note.text', '柜内有异响')
  const refusal = { Result: false, Error: '040001307022' }
  app.server.disturb({ address: 'scenelogs/create', status: 200, body: refusal })
  await app.tap('note.save')
  await app.tap('好')
  app.server.disturb({ address: 'scenelogs/create', lost: 'answer' })
  await app.tap('note.save')
  await app.tap(NEW_LOG)
  await app.see('柜内有异响')
  assert.equal(askedFor(app, 'scenelogs/create').length, 2)

  await app.tap('toolbar.nav')
  await app.find(NEW_LOG).click({ delay: 800 })
  await app.tap('删除')
  await app.miss(NEW_LOG)
})

galleryJourney('a task of a maintenance plan becomes a work order', async app => {
  await openGallery(app, 'Asset plans')
  await app.tap('维护计划')
  await app.tap('低压柜除尘紧固')
  await app.tap('查看工单')
  await app.see('order.head')
  await app.tap('toolbar.nav')
  await app.tap('创建工单')
  await app.type('ticketForm.title', '低压柜除尘')
  await app.type('ticketForm.estimate', '4')
  await app.tap('ticketForm.executors')
  await app.tap('林悦')
  await app.tap('executors.done')
  await app.tap('ticketForm.save')
  // Back among the plans.
  await app.tap('全厂停电应急演练')
})
