/*
 * Checks two kinds of sending that go wrong in a work order. A refused signature must stay on the
 * pad for another try, whereas a message whose answer got lost has already reached the service and
 * must not be sent twice.
 */
import assert from 'node:assert/strict'
import { galleryJourney, journey } from './support/journey'
import { askedFor, logIn, openGallery } from './support/roads'

const INSPECTION = 20010003

journey('a signature that is refused stays on the paper', async app => {
  await app.open(`/?type=ticket&id=${INSPECTION}`)
  await logIn(app)
  const refusal = { Result: false, Error: '040001307022' }
  app.server.disturb({ address: 'tickets/sign', status: 200, body: refusal })
  await app.tap('inspection.signature.0')
  await app.drag('signature.pad', { x: 60, y: 200 }, { x: 300, y: 240 })
  await app.tap('signature.save')
  await app.see('签名上传失败')
  await app.tap('确认')
  // Nothing is drawn again: the second save sends the stroke that stayed on the pad.
  await app.tap('signature.save')
  await app.miss('signature.pad')
  await app.seePicture('inspection.signature.0')
  assert.equal(askedFor(app, 'tickets/sign').length, 2)
})

galleryJourney('a message whose answer got lost is there once', async app => {
  await openGallery(app, 'Order threads')
  await app.tap('工单留言')
  await app.tap('thread.add')
  await app.type('note.text', '明天停电')
  app.server.disturb({ address: 'creatediscuss', lost: 'answer' })
  await app.tap('note.save')
  await app.tap('明天停电')
  await app.see('留言详情')
  await app.tap('toolbar.nav')
  await app.miss('留言详情')
  // The message appeared although its answer was lost, and without a second request.
  assert.equal(askedFor(app, 'creatediscuss').length, 1)

  // A long press, not a tap, brings up the choice to delete.
  await app.page.getByText('明天停电').click({ delay: 800 })
  await app.tap('删除')
  await app.see('暂无留言')
})
