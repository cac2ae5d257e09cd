import assert from 'node:assert/strict'
import { galleryJourney, journey } from './support/journey'
import { askedFor, logIn, openGallery, userNamed } from './support/roads'

const [CUSTOMER = 0] = userNamed('chen.jie').customers

journey('an alarm comes, is opened, gets a ticket, and is resolved', async app => {
  await app.open()
  await logIn(app)
  await app.tap('main.tab.alarm')
  await app.see('alarms.list')

  const id = app.server.raiseAlarm(CUSTOMER)
  await app.tap('未解除')
  await app.tap(`alarms.row.${id}`)
  await app.see('A相电流: 1318A')
  await app.tap('创建工单')
  await app.tap('ticketForm.executors')
  await app.tap('林悦')
  await app.tap('executors.done')
  await app.type('ticketForm.estimate', '1')
  await app.tap('ticketForm.save')

  // The form and the alarm have closed, and the list has been asked for again.
  await app.tap(`alarms.ticket.${id}`)
  await app.see('A相电流越上限')
  await app.tap('toolbar.nav')

  await app.tap(`alarms.row.${id}`)
  await app.see('查看工单')
  app.server.disturb({ address: '/resolveAlarm', lost: 'request' })
  await app.tap('解除报警')
  await app.tap('解除')
  await app.tap('好')
  await app.tap('解除报警')
  await app.tap('解除')
  await app.notice('报警已解除')
  await app.miss(`alarms.row.${id}`)
  assert.equal(askedFor(app, '/resolveAlarm').length, 2)

  await app.tap('已解除')
  await app.tap(`alarms.row.${id}`)
  await app.see('陈杰  手动解除报警')
})

galleryJourney(
  'an alarm of the older service gets an order about its site, and knows it',
  async app => {
    await openGallery(app, 'Asset nodes')
    await app.tap('设备')
    await app.tap('创建报警工单')
    const content = await app.find('ticketForm.content').inputValue()
    assert.match(content, /位置:三号厂房/)
    await app.tap('ticketForm.executors')
    await app.tap('林悦')
    await app.tap('executors.done')
    await app.type('ticketForm.estimate', '1')
    await app.tap('ticketForm.save')

    // The form and the alarm have closed.
    await app.tap('设备')
    await app.see('查看工单')
  },
)
