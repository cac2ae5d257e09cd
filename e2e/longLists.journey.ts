/*
 * Checks on several tabs that a long list can be scrolled to its very last row. One helper scrolls
 * until no more pages arrive and measures whether that row lies within the list's box. The journey
 * calls it for each list after opening the right tab.
 */
import assert from 'node:assert/strict'
import type { App } from './support/app'
import { journey } from './support/journey'
import { logIn, userNamed } from './support/roads'

/** Goes on to the end of a list, however many pages follow, and answers its last row. */
async function lastRowOf(app: App, list: string, rows: RegExp): Promise<string> {
  const place = app.find(list)
  // The start values let the loop run at least once. With heights of 1600, 2400 and 2400 after
  // three rounds, it stops at the third, which brought no growth.
  let [end, before] = [0, -1]
  while (end > before) {
    before = end
    end = await place.evaluate(element => (element.scrollTop = element.scrollHeight))
    // The next page, and then its rows.
    await app.page.waitForTimeout(1000)
    end = await place.evaluate(element => element.scrollHeight)
  }
  // Rows that are in the page but hidden must not count as the last one.
  const last = app.page.getByTestId(rows).filter({ visible: true }).last()
  const [row, box] = [(await last.boundingBox())!, (await place.boundingBox())!]
  // One pixel is allowed for fractions in the measured boxes.
  assert(row.y + row.height <= box.y + box.height + 1, `The last row of ${list} is out of reach.`)
  return (await last.textContent()) ?? ''
}

journey('the last row of each long list of the tabs can be reached', async app => {
  await app.open()
  await logIn(app, userNamed('tang.min'))
  await app.tap('main.tab.assetManager')
  await app.see('ledger.tree')
  assert.match(await lastRowOf(app, 'ledger.tree', /^ledger\.node\./), /\S/)

  await app.tap('盘点')
  await app.tap('已完成(26)')
  await app.see('stocktakings.list')
  await lastRowOf(app, 'stocktakings.list', /^tickets\.row\./)

  await app.tap('main.tab.alarm')
  await app.tap('已解除')
  await app.see('alarms.list')
  await lastRowOf(app, 'alarms.list', /^alarms\.row\./)

  await app.tap('main.tab.ticket')
  await app.see('tickets.list')
  await lastRowOf(app, 'tickets.list', /^tickets\.row\./)
})
