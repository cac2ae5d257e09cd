import assert from 'node:assert/strict'
import { estatePicture } from '@/service/estate/pictures'
import { galleryJourney } from './support/journey'
import { askedFor, openGallery } from './support/roads'

galleryJourney(
  'an alarm leads to its panel, where a value is corrected, and on to the room',
  async app => {
    await openGallery(app, 'Asset nodes')
    await app.tap('配电柜')
    await app.tap('alarms.node')
    await app.tap('assets.row.humidity')
    await app.type('assets.value', '-5')
    await app.tap('完成')
    await app.tap('好')
    // The service has saved it, and its answer gets lost.
    app.server.disturb({ address: '/environment/save', lost: 'answer' })
    await app.type('assets.value', '55.6')
    await app.tap('完成')
    await app.see('56%')
    assert.equal(askedFor(app, '/environment/save').length, 1)

    await app.tap('assets.row.parent')
    await app.see('配电室等级')
    await app.tap('维护日志')
    await app.tap('assets.row.tending')
    await app.see('assets.tickets')
    await app.tap('toolbar.nav')
    await app.tap('配电室信息')
    await app.tap('assets.row.singleLine')
    await app.tap('柜面照片.png')
    await app.see('图片(1/2)')
  },
)

galleryJourney('a panel is deleted, and a distribution box gets a photo', async app => {
  await openGallery(app, 'Asset nodes')
  await app.tap('备用柜')
  await app.tap('alarms.node')
  await app.tap('assets.menu')
  await app.tap('删除')
  await app.see('删除当前配电柜？')
  await app.tap('删除')
  await app.miss('assets.info')
  // The alarm still leads to the deleted node.
  await app.tap('alarms.node')
  await app.see('该资产已不存在')
  await app.tap('toolbar.nav')
  await app.tap('toolbar.nav')

  await app.tap('配电箱')
  await app.tap('alarms.node')
  await app.tap('assets.photo')
  const choice = app.page.waitForEvent('filechooser')
  await app.tap('picker.choose')
  const buffer = estatePicture('photo-panel.png')!
  await (await choice).setFiles([{ name: '配电箱.png', mimeType: 'image/png', buffer }])
  await app.tap('配电箱.png')
  await app.tap('picker.done')
  await app.seePicture('assets.photo')
})
