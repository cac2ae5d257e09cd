import assert from 'node:assert/strict'
import { estatePicture } from '@/service/estate/pictures'
import type { App } from './support/app'
import { galleryJourney } from './support/journey'
import { askedFor, openGallery } from './support/roads'

async function openEditor(app: App, node: string, editor: string) {
  await openGallery(app, 'Asset nodes')
  await app.tap(node)
  await app.tap('alarms.node')
  await app.tap('assets.menu')
  await app.tap(editor)
}

galleryJourney('a device gets another model, and its ledger is saved once', async app => {
  await openEditor(app, '变频器', '编辑设备')
  await app.tap('生产日期')
  await app.tap('date.confirm')
  await app.tap('设备总称')
  await app.tap('框架断路器及负荷开关')
  await app.tap('设备类型')
  await app.tap('框架断路器')
  await app.tap('设备型号')
  await app.tap('TW2-2500')
  await app.tap('额定电流')
  await app.tap('2500A')
  await app.type('assets.edit.name', '备用进线断路器')
  // The service has saved it, and its answer gets lost.
  app.server.disturb({ address: 'device/manaualupdate', lost: 'answer' })
  await app.tap('完成')
  await app.see('备用进线断路器')
  await app.tap('设备信息')
  await app.see('2500A')
  assert.equal(askedFor(app, 'device/manaualupdate').length, 1)
})

galleryJourney('a distribution box keeps its old photo when the new one fails', async app => {
  await openEditor(app, '配电箱', '编辑配电箱')
  async function add(where: string, name: string) {
    await app.tap(where)
    const choice = app.page.waitForEvent('filechooser')
    await app.tap('picker.choose')
    const buffer = estatePicture('photo-panel.png')!
    await (await choice).setFiles([{ name, mimeType: 'image/png', buffer }])
    await app.tap(name)
    await app.tap('picker.done')
  }
  app.server.disturb({ address: 'commonUploadFile', status: 500 })
  await add('assets.edit.photo', '箱体.png')
  await app.see('attachments.retry')
  await add('pictures.add', '位置.png')

  await app.type('assets.edit.name', '3AP1 空调配电箱')
  await app.tap('完成')
  await app.see('配电箱名称重复')
  await app.tap('好')
  await app.type('assets.edit.name', '3AL2 照明配电箱')
  await app.tap('完成')
  await app.see('3AL2 照明配电箱')
  const { LogoKey, LocationImages } = askedFor(app, 'Panel/update').at(-1)!.body as {
    LogoKey: string | null
    LocationImages: string[]
  }
  assert.equal(LogoKey, null)
  assert.equal(LocationImages.length, 3)
})

galleryJourney('a new distribution box is there once, though the app ended in doubt', async app => {
  await openGallery(app, 'Asset editors')
  await app.tap('新配电箱')
  await app.type('assets.edit.name', '3AL9 照明配电箱')
  await app.type('assets.edit.number', 'PX-9')
  await app.type('assets.edit.location', '电梯旁')
  app.server.disturb({ address: 'createDistributionBox', lost: 'answer' })
  // Neither this run of the app nor the start of the next one can look for it.
  app.server.disturb({ address: '/tree', lost: 'request', times: 2 })
  await app.tap('完成')
  await app.tap('好')
  await app.restart('/gallery#Asset editors')
  await app.tap('新配电箱')
  await app.see('3/200')
  await app.type('assets.edit.name', '3AL9 应急照明箱')
  await app.tap('完成')
  await app.miss('assets.edit.name')
  assert.equal(askedFor(app, 'createDistributionBox').length, 1)
  const { Name } = askedFor(app, 'Panel/update').at(-1)!.body as { Name: string }
  assert.equal(Name, '3AL9 应急照明箱')
})
