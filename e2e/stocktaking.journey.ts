import assert from 'node:assert/strict'
import { estatePicture } from '@/service/estate/pictures'
import { askAs } from '@/service/testClient'
import type { App } from './support/app'
import { CODE_IN_VIEW } from './support/cameraView'
import { journey } from './support/journey'
import { answerTo, askedFor, logIn } from './support/roads'

const PHOTO = {
  name: '铭牌.png',
  mimeType: 'image/png',
  buffer: estatePicture('photo-breaker.png')!,
}

/** The first stocktaking of the list; the camera looks at one of its devices. */
const TITLE = '季度资产盘点'

async function addDevice(app: App): Promise<void> {
  await app.tap('ticket.add')
  await app.type('device.name', '备用断路器')
  await app.type('device.number', 'PY-900')
  for (const [field, choice] of [
    ['class', '断路器'],
    ['type', '塑壳断路器'],
    ['model', 'KM2-250'],
  ]) {
    await app.tap(`device.${field}`)
    await app.tap(choice!)
  }
  await app.tap('附件 (选填)')
  await app.tap('分励脱扣')
  await app.tap('报警触头')
  await app.tap('choices.done')
  await app.see('分励脱扣,报警触头')
  await app.tap('device.save')
  await app.see('资产名称、编号、总称、类型、型号、图片都不能为空')
  await app.tap('确定')

  await app.tap('device.photo')
  const choosing = app.page.waitForEvent('filechooser')
  await app.tap('picker.choose')
  await (await choosing).setFiles([PHOTO])
  await app.tap(PHOTO.name)
  await Promise.all([answerTo(app, 'document/upload'), app.tap('picker.done')])
  await app.miss('device.photo')
  app.server.disturb({ address: 'addDeviceInitData', lost: 'answer' })
  await app.tap('device.save')
}

journey('a site is counted by scan and by hand, sent back, and approved', async app => {
  await app.open()
  await logIn(app)
  await app.tap('main.tab.assetManager')
  await app.tap('盘点')
  await app.tap(TITLE)
  await app.tap('ticket.start')
  await app.see('ticket.submit')
  await app.tap('ticket.edit')
  await app.tap('修改执行人')
  await app.tap('林悦')
  await app.tap('executors.done')
  await app.see('执行人：陈杰')

  await app.tap('ticket.scan')
  await app.tap('故障资产')
  await app.type('check.remark', '分闸指示灯不亮')
  await app.tap('check.save')
  await app.miss('check.save')
  await app.tap('toolbar.nav')
  await app.see('已盘(1)')
  const { DeviceId: scanned } = JSON.parse(CODE_IN_VIEW) as { DeviceId: number }

  app.server.disturb({ address: 'changePointCheckState', status: 500 })
  await app.tap('未盘(35)')
  await app.tap(`ticket.asset.${scanned + 1}`)
  await app.tap('check.isThere.false')
  await app.tap('check.save')
  await app.see('服务器异常')
  await app.tap('好')
  await app.tap('check.save')
  await app.see('盘亏(1)')
  await addDevice(app)
  await app.see('盘盈(1)')
  assert.equal(askedFor(app, 'addDeviceInitData').length, 1)

  await app.tap('ticket.submit')
  await app.see('ticket.approve')
  const { id: ticket } = askedFor(app, 'ticket/submit')[0]!.body as { id: string }
  app.server.colleague({ ticket, does: 'reject' })
  await app.tap('ticket.approve')
  await app.tap('approval.addGained')
  await app.tap('approval.scrapLost')
  await app.tap('approval.confirm')
  await app.see('工单状态已变化，请刷新后重试')
  await app.tap('好')
  assert.equal(askedFor(app, 'createDevice').length, 0)

  await app.tap('toolbar.nav')
  await app.tap(TITLE)
  await app.see('ticket.rejection')
  await app.tap('ticket.submit')
  await app.tap('ticket.approve')
  app.server.disturb({ address: 'ticket/accept', lost: 'answer' })
  await app.tap('approval.addGained')
  await app.tap('approval.scrapLost')
  await app.tap('approval.confirm')
  await app.miss('ticket.approve')
  await app.tap('toolbar.nav')
  await app.see('已完成(27)')

  const ask = await askAs(app.server.address)
  const { assets } = await ask('/bff/zt/rest/ticket/detail', { id: ticket })
  const nodes = await ask('/bff/zt/rest/common/hierarchyListV2', { customerId: 2001 })
  const { id, name } = nodes.at(-1)
  assert.deepEqual([name, assets.at(-1).assetId], ['备用断路器', String(id)])
  const [scrap] = askedFor(app, 'scrapTicket/create')
  const scrapped = (scrap!.body as { assets: { assetId: string }[] }).assets
  assert.deepEqual(
    scrapped.map(({ assetId }) => assetId),
    [String(scanned + 1)],
  )
})
