/*
 * Finds a device in the asset tree by scanning and by name, and visits its information,
 * maintenance record and live values. A second journey opens a panel's document and replaces its
 * picture. Downloads, file choosers and answers are awaited from before the tap that causes them.
 */
import assert from 'node:assert/strict'
import { estatePicture } from '@/service/estate/pictures'
import { journey } from './support/journey'
import { answerTo, askedFor, logIn } from './support/roads'

journey(
  'a device is found by its code and by its name, and tells what it does and did',
  async app => {
    await app.open()
    await logIn(app)
    await app.tap('main.tab.assetManager')
    await app.see('一号厂房')
    await app.tap('scanSearch.scan')
    await app.see('触头温度')
    // The phone's way back leads to the next scan, and the arrow past the scanner.
    await app.page.goBack()
    // Going back closes the device and leaves the scanner open, so a second way back is needed to
    // leave it too.
    await app.miss('触头温度')
    await app.see('打开手电筒')
    await app.page.goBack()
    await app.tap('scanSearch.scan')
    await app.see('触头温度')
    await app.tap('toolbar.nav')
    // Folding the parent hides its child; the search that follows starts from this partly folded
    // tree.
    await app.tap('ledger.fold.200100002')
    await app.miss('ledger.node.200100003')
    await app.type('scanSearch.input', '1# 干式')
    await app.tap('ledger.node.200100026')
    // The live value varies, so a number with the unit is enough.
    await app.page
      .getByText(/^\d+(\.\d+)?℃$/)
      .first()
      .waitFor()

    await app.tap('设备信息')
    await app.see('HT10-1000')
    await app.tap('运维记录')
    await app.tap('干式变压器年度保养')
    await app.see('工单详情')
    await app.tap('toolbar.nav')

    await app.tap('实时数据')
    await app.tap('A相绕组温度')
    await app.see('history.chart')
    await app.tap('上一个')
    await app.see('24:00')
    await app.tap('toolbar.nav')
    await app.see('负载率')
  },
)

journey('a panel gets another picture, and its documents open', async app => {
  await app.open()
  await logIn(app)
  await app.tap('main.tab.assetManager')
  await app.tap('AH1 进线柜')
  const handingOver = app.page.waitForEvent('download')
  await app.tap('检修指导书.pdf')
  await handingOver

  await app.tap('asset.changePicture')
  const choice = app.page.waitForEvent('filechooser')
  await app.tap('picker.choose')
  // The bytes of a known picture are uploaded under a new name, by which the picker then lists
  // them.
  const buffer = estatePicture('photo-breaker.png')!
  await (await choice).setFiles([{ name: '新柜.png', mimeType: 'image/png', buffer }])
  await app.tap('新柜.png')
  await Promise.all([answerTo(app, 'hierarchyInstantiationEdit'), app.tap('picker.done')])
  await app.see('asset.changePicture')
  await app.seePicture('ledger.picture')
  // One edit request must do for the whole change.
  assert.equal(askedFor(app, 'hierarchyInstantiationEdit').length, 1)
})
