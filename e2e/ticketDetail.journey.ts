import assert from 'node:assert/strict'
import { estatePicture } from '@/service/estate/pictures'
import type { Ticket } from '@/service/estate/tickets/ticket'
import { timeText } from '@/service/estate/workOrder'
import { askAs } from '@/service/testClient'
import type { App } from './support/app'
import { journey } from './support/journey'
import { askedFor, logIn } from './support/roads'

const [ON_SITE, INSPECTION] = [4, 6]
const PHOTO = {
  name: '配电柜.png',
  mimeType: 'image/png',
  buffer: estatePicture('photo-panel.png')!,
}

/** Opens the ticket tab, and answers the first ticket there that is to do. */
async function findTicket(app: App, ticketType: number): Promise<Ticket> {
  await app.open()
  await logIn(app)
  await app.tap('main.tab.ticket')
  const ask = await askAs(app.server.address)
  const day = { searchDate: timeText().slice(0, 10), ticketTypes: [ticketType] }
  const tickets: readonly Ticket[] = await ask('/bff/zt/rest/ticket/ticketList', day)
  return tickets.find(({ ticketState }) => ticketState === 10)!
}

async function addPhoto(app: App): Promise<void> {
  await app.tap('pictures.add')
  const choice = app.page.waitForEvent('filechooser')
  await app.tap('picker.choose')
  await (await choice).setFiles([PHOTO])
  await app.tap(PHOTO.name)
  await app.tap('picker.done')
}

async function sign(app: App): Promise<void> {
  await app.tap('job.signature')
  await app.drag('signature.pad', { x: 60, y: 200 }, { x: 300, y: 240 })
  await app.tap('signature.save')
  await app.miss('signature.pad')
}

journey('an inspection is filled in, signed, sent back and approved', async app => {
  const { id } = await findTicket(app, INSPECTION)
  await app.tap(`tickets.row.${id}`)
  await app.tap('全部展开')
  // The first entry asks whether the work begins, and is made after that.
  await app.tap('job.judgement.0.0.true')
  await app.tap('dialogs.button.1')
  await app.see('ticket.submit')

  for (const choice of await app.page.getByRole('radio', { name: '正常' }).all()) {
    await choice.click()
  }
  for (const field of await app.page.getByTestId(/^job\.reading\./).all()) await field.fill('50')
  await app.type('job.reading.2.1', '5 V')
  await app.tap('ticket.submit')
  await app.see('仅支持数字')
  await app.tap('好')
  await app.type('job.reading.2.1', '450')

  await app.tap('job.remark.2.1')
  await app.type('note.text', '电压偏高，已通知调度。')
  await addPhoto(app)
  await app.tap('note.save')
  await app.seePicture('job.check.2.1')
  await sign(app)
  await app.seePicture('job.signature')

  // What was entered outlasts the end of the app.
  await app.restart()
  await app.tap('main.tab.ticket')
  await app.tap(`tickets.row.${id}`)
  app.server.disturb({ address: 'updateTicketJobFlow', lost: 'request' })
  await app.tap('ticket.submit')
  await app.tap('好')
  app.server.disturb({ address: 'ticket/submit', lost: 'answer' })
  await app.tap('ticket.submit')
  await app.see('ticket.approve')
  assert.equal(askedFor(app, 'ticket/submit').length, 1)
  const [, saved] = askedFor(app, 'updateTicketJobFlow')
  const { mainItems } = saved!.body as { mainItems: { exception: unknown; subItems: object[] }[] }
  assert.equal(mainItems[2]!.exception, true)
  assert.match(JSON.stringify(mainItems[2]!.subItems[1]), /"result":"450".*电压偏高.*配电柜/)

  // The page may still be loading the ticket anew: with the colleague's change, the button would go.
  // The question stays.
  await app.tap('ticket.approve')
  await app.see('确定')
  app.server.colleague({ ticket: id, does: 'reject' })
  await app.tap('确定')
  await app.see('工单状态已变化，请刷新后重试')
  await app.tap('好')
  await app.see('ticket.rejection')
  await app.tap('ticket.submit')
  await app.tap('ticket.approve')
  await app.tap('确定')
  await app.see('工单已关闭')
  await app.miss('ticket.approve')
})

journey('a repair goes on when the network goes and comes back', async app => {
  const { id } = await findTicket(app, ON_SITE)
  await app.tap('tickets.download')
  await app.tap('好')
  await app.tap(`tickets.row.${id}`)
  await app.tap('ticket.start')
  await app.tap('ticket.writeLog')
  await app.type('note.text', '已更换指示灯。')
  await addPhoto(app)

  // The picture has been uploaded; the log itself stays on the phone.
  await app.see('note.save')
  await app.goOffline()
  await app.tap('note.save')
  await app.see('ticket.offline')
  await app.seePicture('pictures.0')
  await app.tap('ticket.writeLog')
  await app.type('note.text', '试验正常。')
  await addPhoto(app)
  await app.tap('note.save')
  await app.see('日志(2)')
  await app.tap('ticket.submit')
  await app.see('ticket.approve')

  await app.goOnline()
  await app.miss('ticket.offline')
  const ask = await askAs(app.server.address)
  const ticket: Ticket = await ask('/bff/zt/rest/ticket/detail', { id })
  const logs = ticket.ticketLogs.map(({ content, pictures }) => [content, pictures.length])
  assert.deepEqual(logs.sort(), [
    ['已更换指示灯。', 1],
    ['试验正常。', 1],
  ])
  await app.tap('ticket.approve')
  await app.tap('确定')
  await app.see('工单已关闭')
})
