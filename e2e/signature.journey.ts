import assert from 'node:assert/strict'
import { galleryJourney } from './support/journey'
import { openGallery } from './support/roads'

galleryJourney('a signature becomes a picture: black on white', async app => {
  await openGallery(app, 'Media')
  await app.drag('gallery.pad', { x: 60, y: 90 }, { x: 300, y: 90 })
  await app.tap('保存为JPEG')
  await app.seePicture('gallery.signature')

  const shades = await app
    .find('gallery.signature')
    .locator('img')
    .evaluate(image => {
      const { naturalWidth: width, naturalHeight: height } = image as HTMLImageElement
      const canvas = Object.assign(document.createElement('canvas'), { width, height })
      const context = canvas.getContext('2d')!
      context.drawImage(image as HTMLImageElement, 0, 0)
      return [0.1, 0.5, 0.9].map(
        down => context.getImageData(width / 2, Math.round(height * down), 1, 1).data[0]!,
      )
    })
  const [above, line, below] = shades
  assert.ok(above! > 250 && line! < 20 && below! > 250, `The shades are ${shades}.`)
})
