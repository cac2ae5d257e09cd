/*
 * Follows an alarm from the gallery to its device or circuit and checks what can be read and
 * changed there. The device journey passes through chart, aging values and information before it
 * saves a temperature and moves up to the parent panel. The circuit journey lets one sensor
 * request fail and recovers by a retry.
 */
import assert from 'node:assert/strict'
import { galleryJourney } from './support/journey'
import { askedFor, openGallery } from './support/roads'

galleryJourney(
  'an alarm leads to its device, whose values live, and to the panel around it',
  async app => {
    await openGallery(app, 'Asset nodes')
    await app.tap('设备')
    await app.tap('alarms.node')
    await app.see('高流量：5秒刷新1次数据')
    await app.tap('B相电流')
    await app.see('history.chart')
    await app.tap('toolbar.nav')

    await app.tap('运维参数')
    await app.see('device.aging')
    await app.tap('机械寿命')
    await app.see('合闸次数')

    await app.tap('设备信息')
    await app.tap('位置1温度')
    await app.type('assets.value', '55.5')
    await app.tap('assets.value.save')
    await app.see('56℃')
    // The two others go back as they were measured.
    const [saved] = askedFor(app, 'device/environment/save')
    // The value goes out as the typed string 55.5, although the screen rounds it to 56.
    assert.deepEqual(Object.values(saved!.body as object).slice(0, 3), ['55.5', 39.2, null])
    await app.tap('assets.row.parent')
    await app.see('配电柜信息')
  },
)

galleryJourney('a circuit shows its sensors, and one that fails is asked again', async app => {
  await openGallery(app, 'Asset nodes')
  await app.tap('回路')
  await app.tap('alarms.node')
  await app.see('circuit.trend')
  // Only one request fails, so the retry gets a regular answer.
  app.server.disturb({ address: 'thermalsensordata', times: 1, status: 500 })
  await app.tap('电缆室')
  await app.see('获取数据失败')
  await app.tap('load.retry')
  await app.see('circuit.trend')
  await app.see('Ir=250A')
})
