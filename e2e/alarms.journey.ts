import assert from 'node:assert/strict'
import { timeText } from '@/service/estate/workOrder'
import { askAs } from '@/service/testClient'
import type { App } from './support/app'
import { journey } from './support/journey'
import { askedFor, logIn, userNamed } from './support/roads'

const PATH = '/bff/zt/rest'
const [CUSTOMER = 0] = userNamed('chen.jie').customers

/** Somebody else makes a ticket for the alarm, from another phone. */
async function makeTicket(app: App, alarmId: string): Promise<void> {
  const ask = await askAs(app.server.address)
  const alarm = await ask(`${PATH}/getAlarmInfo`, { id: alarmId })
  const time = timeText()
  await ask(`${PATH}/ticket/create`, {
    ...{ customerId: CUSTOMER, ticketType: 2, title: '检查A相电流', content: '现场测量。' },
    ...{ sysClass: '1', startTime: time, endTime: time, ownerType: 2 },
    ownerId: alarm.businessKey,
    assets: [{ assetId: alarm.hierarchyId }],
    executors: [{ userId: userNamed('chen.jie').id }],
  })
}

journey('an alarm comes, is opened, gets a ticket, and is resolved', async app => {
  await app.open()
  await logIn(app)
  await app.tap('main.tab.alarm')
  await app.see('alarms.list')

  const id = app.server.raiseAlarm(CUSTOMER)
  await app.tap('未解除')
  await app.tap(`alarms.row.${id}`)
  await app.see('A相电流: 1318A')
  await app.see('创建工单')
  await app.tap('toolbar.nav')

  await makeTicket(app, id)
  await app.tap('未解除')
  await app.tap(`alarms.ticket.${id}`)
  await app.see('现场测量。')
  await app.tap('toolbar.nav')

  await app.tap(`alarms.row.${id}`)
  await app.see('查看工单')
  app.server.disturb({ address: '/resolveAlarm', lost: 'request' })
  await app.tap('解除报警')
  await app.tap('解除')
  await app.tap('好')
  await app.tap('解除报警')
  await app.tap('解除')
  await app.miss(`alarms.row.${id}`)
  assert.equal(askedFor(app, '/resolveAlarm').length, 2)

  await app.tap('已解除')
  await app.tap(`alarms.row.${id}`)
  await app.see('陈杰  手动解除报警')
})
