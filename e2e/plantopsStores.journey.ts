/*
 * Counts the spare parts of a store in two rounds, with a submission in between that is turned
 * down because one part is uncounted.
 */
import assert from 'node:assert/strict'
import { galleryJourney } from './support/journey'
import { askedFor, openGallery } from './support/roads'

galleryJourney('the store is counted, although an answer gets lost', async app => {
  await openGallery(app, 'Plant stores')
  app.server.disturb({ address: 'inventoryManagement/execute', lost: 'answer' })
  await app.tap('开始盘点')
  await app.type('交流接触器 65A 盘点结果', '7')
  await app.type('袋式过滤器滤袋 盘点结果', '20')
  await app.tap('保存')
  // Saved parts leave the list.
  await app.miss('袋式过滤器滤袋 盘点结果')
  await app.tap('提交盘点')
  await app.notice('还有备件未盘点')

  // Zero is a valid count and must not be taken for an empty field.
  await app.type('三角带 B1250 盘点结果', '0')
  await app.tap('保存')
  await app.see('暂无数据')
  await app.tap('提交盘点')
  await app.miss('正在盘点')
  assert.equal(askedFor(app, 'inventoryManagement/execute').length, 1)
})
