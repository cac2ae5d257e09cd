import { galleryJourney } from './support/journey'
import { openGallery } from './support/roads'

galleryJourney('the browser’s way back leaves one screen at a time', async app => {
  await openGallery(app, 'Lists')
  await app.tap('search, own value')
  await app.tap('手动输入')
  await app.see('完成')
  // Browsers pass over what a page adds to the history while nobody touches it.
  await app.page.evaluate(() => (history.pushState = () => {}))
  await app.page.goBack()
  await app.miss('完成')
  await app.see('手动输入')
  await app.page.goBack()
  await app.miss('手动输入')
  await app.see('search, own value')
})
