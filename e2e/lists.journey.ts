/*
 * Swipes rows of the gallery's list with the mouse and judges by their position whether they stand
 * open.
 */
import assert from 'node:assert/strict'
import { galleryJourney } from './support/journey'

galleryJourney('one row of a list stands open, until another is touched', async app => {
  await app.open('/gallery#Lists')
  const row = (place: number) =>
    app.find('gallery.swipeRows').getByText(`${place} 号配电柜`, { exact: true })
  const placeOf = async (place: number) => (await row(place).boundingBox())!
  const isOpen = async (place: number) => {
    // Gives the row half a second to come to rest before it is measured.
    await app.page.waitForTimeout(500)
    // An open row is shifted to the left, past the edge of the page.
    return (await placeOf(place)).x < 0
  }
  const swipe = async (place: number) => {
    const { y } = await placeOf(place)
    await app.page.mouse.move(300, y)
    await app.page.mouse.down()
    // Several steps produce moves in between, as a finger would, instead of one jump of 100
    // pixels.
    await app.page.mouse.move(200, y, { steps: 8 })
    await app.page.mouse.up()
  }

  await app.find('gallery.swipeRows').scrollIntoViewIfNeeded()
  assert(!(await isOpen(2)))
  await swipe(2)
  assert(await isOpen(2))
  await row(4).click()
  assert(!(await isOpen(2)))
  await swipe(1)
  await app.find('gallery.swipeRows').getByText('删除').first().click()
  await app.see('dialogs.toast.info')
})
