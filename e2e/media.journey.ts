/*
 * Tests how media get onto the phone and off it when transfers fail. Pictures and documents that
 * arrive incomplete must not be kept, and complete ones must be served without asking again.
 * Uploads are made heavy and slow so that progress, retry and removal can be observed. Request
 * counts at the end of these journeys tell a repeated transfer from a stored file. The last
 * journey only scans a label.
 */
import assert from 'node:assert/strict'
import { readFileSync } from 'node:fs'
import { instruction } from '@/service/estate/documents'
import { estatePicture } from '@/service/estate/pictures'
import { CODE_IN_VIEW } from './support/cameraView'
import { galleryJourney } from './support/journey'
import { askedFor, openGallery, seeFiles } from './support/roads'

galleryJourney('pictures come whole or not at all, once, and stay without a network', async app => {
  const [broken, refused, good] = ['photo-breaker.png', 'photo-panel.png', 'photo-transformer.png']
  // Half of the picture arrives on the first request, which must count as nothing.
  app.server.disturb({ address: broken, lost: 'half' })
  app.server.disturb({ address: refused, status: 500 })
  // Nobody knows then where the pictures lie; it is asked for again.
  app.server.disturb({ address: 'common/oss/path', lost: 'answer', times: 2 })
  await openGallery(app, 'Media')
  await app.seePicture('gallery.transformer')
  // It tries again by itself.
  await app.seePicture('gallery.breaker')
  // The refused picture is absent here: it is not fetched until someone opens it.
  await seeFiles(app, 'documents', [broken, good])

  // Whoever looks closer asks again for what the service has refused.
  await app.tap('gallery.panel')
  await seeFiles(app, 'documents', [broken, refused, good])

  await app.goOffline()
  const startAgain = async () => {
    await app.restart('/gallery#Media')
    for (const name of ['breaker', 'panel', 'transformer']) await app.seePicture(`gallery.${name}`)
  }
  // First without a network, where the pictures can only come from the phone, then with one, where
  // they still must not be fetched again.
  await startAgain()
  await app.goOnline()
  await startAgain()
  const asked = [broken, refused, good].map(name => askedFor(app, name).length)
  // The broken and the refused picture each took a failed and a good request, the third just one.
  // Both restarts added none.
  assert.deepEqual(asked, [2, 2, 1])
})

galleryJourney(
  'photos are uploaded in spite of a failure; one that is refused can be removed',
  async app => {
    const UPLOAD = '/zizu/rest/commonUploadFile'
    // As heavy as a phone makes them: what follows a picture's end is not read.
    const content = Buffer.concat([estatePicture('photo-panel.png')!, Buffer.alloc(500_000)])
    const names = ['断路器.png', '配电柜.png', '变压器.png', '避雷器.png']
    const photos = names.map(name => ({ name, mimeType: 'image/png', buffer: content }))

    await openGallery(app, 'Media')
    await app.tap('添加图片')
    const choice = app.page.waitForEvent('filechooser')
    await app.tap('picker.choose')
    await (await choice).setFiles(photos)
    for (const name of names) await app.tap(name)
    // Slowed down, the uploads last long enough for a percentage to be seen; the returned function
    // lifts the limit.
    const hurry = await app.slowDown(100_000)
    // Two of the four uploads get an error code in a body with status 200.
    app.server.disturb({ address: UPLOAD, status: 200, body: { code: 'E0001' }, times: 2 })
    await app.tap('完成')

    await app.page.getByRole('progressbar').filter({ hasText: /\d\d%/ }).first().waitFor()
    await hurry()
    const retries = app.page.getByTestId('attachments.retry')
    // Waiting for the second retry button makes sure that both failures have shown up.
    await retries.nth(1).waitFor()
    // Held for 800 ms, the press removes the photo instead of sending it again.
    await retries.first().click({ delay: 800 })
    await app.miss('gallery.photo.3')
    // A click needs exactly one match, so this also proves that a single failed photo is left.
    await retries.click()
    for (const place of [0, 1, 2]) await app.seePicture(`gallery.uploaded.${place}`)
    // Four first uploads and one retry make five; the removed photo was not sent again.
    assert.equal(askedFor(app, UPLOAD).length, 5)

    await app.tap('gallery.photo.2')
    await app.tap('photo.delete')
    // Three photos were uploaded, so two remain after this deletion.
    await app.see('图片(2/2)')
    await app.tap('toolbar.nav')
    await app.miss('gallery.photo.2')
  },
)

galleryJourney(
  'a document that broke off opens at the next tap, and then from the phone',
  async app => {
    const open = async () => {
      // The download is awaited before the tap, or its event could pass unnoticed.
      const handingOver = app.page.waitForEvent('download')
      await app.tap('四号变电站倒闸操作票.pdf')
      return readFileSync(await (await handingOver).path())
    }
    app.server.disturb({ address: 'guide-transformer.pdf', lost: 'half' })
    await openGallery(app, 'Attachments')
    await app.tap('四号变电站倒闸操作票.pdf')
    await app.see('加载失败')
    // The half that arrived must not be stored as a file.
    await seeFiles(app, 'attachments', [])
    assert.deepEqual(await open(), instruction)
    assert.deepEqual(await open(), instruction)
    // One request broke off and one succeeded, so the last opening used the stored copy.
    assert.equal(askedFor(app, 'guide-transformer.pdf').length, 2)
  },
)

galleryJourney('a label is scanned', async app => {
  await openGallery(app, 'Media')
  await app.tap('扫描一个')
  await app.see(CODE_IN_VIEW)
})
