/*
 * Works through two plant tasks from the gallery: changing an acid bucket and completing an
 * inspection round. Both are first submitted with something missing, which only gives a notice,
 * and then completed.
 */
import assert from 'node:assert/strict'
import { CODE_IN_VIEW } from './support/cameraView'
import { galleryJourney } from './support/journey'
import { askedFor, openGallery } from './support/roads'

galleryJourney('an acid bucket is changed, although an answer gets lost', async app => {
  await openGallery(app, 'Plant work')
  await app.tap('酸桶更换')
  await app.tap('bucket.row.8001')
  await app.tap('确认人')
  await app.tap('林悦')
  app.server.disturb({ address: 'edit/foreExecute', lost: 'answer' })
  await app.tap('开始更换')

  await app.tap('更换完成')
  await app.notice('请输入酸桶批号')
  await app.tap('bucket.scan')
  // Both locators must match the same element, so this waits until the scanned code stands in the
  // batch field itself.
  await app.page
    .getByLabel('酸桶批号')
    .and(app.page.locator(`[value='${CODE_IN_VIEW}']`))
    .waitFor()
  await app.tap('更换完成')
  await app.see('酸桶更换任务列表')
  await app.miss('bucket.row.8001')
  // The start was not sent again after its answer got lost.
  assert.equal(askedFor(app, 'edit/foreExecute').length, 1)
})

galleryJourney('the results of a round are read, entered and sent', async app => {
  await openGallery(app, 'Plant work')
  await app.tap('加药泵')
  await app.notice('抄表完成')
  await app.tap('机械密封-有无渗漏 是')
  await app.type('运行声音-有无异响、异常振动', '正常')
  await app.tap('确认提交')
  await app.notice('请完成所有的巡检项再提交!')

  // What was entered outlives the app.
  await app.restart('/gallery#Plant work')
  await app.tap('加药泵')
  await app.notice('抄表完成')
  // Only the missing value is typed now; the earlier entries must have survived the restart for
  // the submission to pass.
  await app.type('累计流量', '1204.5')
  await app.tap('确认提交')
  await app.notice('上一页刷新。')
  // The incomplete attempt sent nothing.
  assert.equal(askedFor(app, 'inspectionTask/updateProject').length, 1)
})
