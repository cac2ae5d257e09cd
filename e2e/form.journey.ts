/*
 * Chooses a date and time in the gallery's form, once confirmed beyond the limit and once
 * cancelled.
 */
import { galleryJourney } from './support/journey'
import { openGallery } from './support/roads'

galleryJourney('a day and a time are chosen, within their limits', async app => {
  await openGallery(app, 'Form')
  await app.tap('gallery.limited')
  await app.tap('2026年7月20日 星期一')
  await app.find('date.hour').selectOption('23')
  await app.tap('date.confirm')
  // The last day ends at the hour of the maximum.
  await app.miss('date.dialog')
  // Hour 23 was picked, yet the limit pulls the result back to 09:30.
  await app.see('2026-07-20 09:30')

  await app.tap('gallery.date')
  await app.tap('2026年7月22日 星期三')
  await app.tap('date.cancel')
  await app.see('2026-07-20 09:30')
})
