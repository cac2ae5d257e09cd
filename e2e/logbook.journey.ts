/*
 * Downloads a service ticket, fills in a task with a logged risk and a photo while offline, and
 * then lets the app upload it. After the connection is back, the same task is edited online, with
 * one refusal on the way. The stored ticket is finally read straight from the test server, so the
 * result doesn't rest on what the screen shows.
 */
import assert from 'node:assert/strict'
import type { LogbookTicket } from '@/service/estate/logbookTickets'
import { estatePicture } from '@/service/estate/pictures'
import { askAs } from '@/service/testClient'
import { galleryJourney } from './support/journey'
import { askedFor, openGallery } from './support/roads'

const TICKET = 20015002
const PHOTO = {
  name: '母线.png',
  mimeType: 'image/png',
  buffer: estatePicture('photo-panel.png')!,
}

galleryJourney('what was found without a connection joins a logbook ticket', async app => {
  await openGallery(app, 'Work orders')
  await app.tap('下载当天服务工单')
  await app.notice('服务工单已下载。')
  await app.tap('服务工单')
  await app.tap(`results.row.${TICKET}`)
  await app.see('service.head')
  await app.goOffline()
  await app.see('order.offline')

  await app.tap('service.task.BusSystemInfo')
  await app.tap('task.Frequency.4')
  // This 3 is replaced by a 2 once the app is online again.
  await app.tap('task.BackupItemRatio.3')
  await app.tap('task.addLog')
  await app.tap('log.risk')
  await app.tap('母线槽连接头温度过高')
  await app.tap('log.location')
  await app.tap('1#低压配电室')
  await app.tap('log.priority')
  await app.tap('高')
  await app.tap('pictures.add')
  const choice = app.page.waitForEvent('filechooser')
  await app.tap('picker.choose')
  await (await choice).setFiles([PHOTO])
  await app.tap(PHOTO.name)
  await app.tap('picker.done')
  await app.tap('log.done')
  await app.see('task.log.0')
  await app.tap('task.done')
  await app.miss('task.logs')

  // Holding the upload's answer back keeps the synchronisation running long enough to tap into it.
  // It has to be set up before the network returns.
  const release = await app.holdAnswers(/UploadOfflineTicket/)
  await app.goOnline()
  await app.tap('service.task.BusSystemInfo')
  await app.notice('工单同步中，请稍后进行此操作')
  release()
  await app.miss('order.offline')
  // The refusal comes with status 200, so the app has to find it in the body.
  const refusal = { Result: false, Error: '050001256011' }
  app.server.disturb({ address: 'UpdateTicketContent', status: 200, body: refusal })
  await app.tap('service.task.BusSystemInfo')
  await app.tap('task.BackupItemRatio.2')
  await app.tap('task.done')
  await app.see('抱歉，当前状态不支持此操作')
  await app.tap('好')
  // The form kept its entries after the refusal, so saving again is enough.
  await app.tap('task.done')
  await app.miss('task.logs')

  const ask = await askAs(app.server.address)
  const path = `/qoxapi/api/LogBookTickets/GetTicketByTicketId/${TICKET}`
  const { Content } = (await ask(path)) as LogbookTicket
  const { MaintenanceInfo, InspectionInfoList } = Content.BusSystemInfo!.ItemInfo
  const [log] = InspectionInfoList as [{ Images: { Value: readonly string[] } }]
  // Frequency 4 comes from the offline work and ratio 2 from the online edit. The team was not
  // chosen and stays null.
  assert.deepEqual(MaintenanceInfo, {
    Frequency: 4,
    BackupItemRatio: 2,
    MaintenanceTeam: null,
  })
  // The log's first image name leads to its upload, which must have happened just once, although
  // the ticket was saved again later.
  assert.equal(askedFor(app, `images/upload/${log.Images.Value[0]}`).length, 1)
})
