/*
 * Builds the app and two bench pages, serves each from its own server, and measures the subjects
 * one after another. A subject turns a slowdown rate into table rows; it runs once at SLOWDOWN and
 * once at 1, and both results share a table. One that throws is counted and the others still run.
 */
import { launchBrowser } from '@/e2e/support/browser'
import { ensureWebBuild, exportWeb, WEB_BUILD } from '@/scripts/support/appBuild'
import { inRoot } from '@/scripts/support/root'
import { runStep, type Outcome } from '@/scripts/support/runStep'
import { prepareSettings } from '@/scripts/support/settings'
import { startServer, type Server } from '@/service/server'
import { measureCharts } from './charts'
import { measureLedger } from './ledger'
import { measureLists } from './lists'
import { measureLiveValueRefresh } from './liveValues'
import { measureLongBills } from './longBills'
import { measureLongOrders } from './longOrders'
import { measureOfflineStore } from './offlineStore'
import { measurePhotos } from './photos'
import { measureStart } from './startUp'
import { SLOWDOWN, type Phone } from './support/phone'
import { printTable, type Row } from './support/table'
import { measureTicketDays } from './ticketDay'

const BARE = inRoot('dist/bench/bare')
const KIT = inRoot('dist/bench/kit')

/**
 * Ends the whole process when a build fails, since the measurements after it need the page.
 */
async function build(name: string, work: () => Promise<Outcome>): Promise<void> {
  if (!(await runStep(name, work)).isGood) process.exit(1)
}

/**
 * Compares the app with the least that could stand in its place: `npm run bench`, or only some of it
 * with `npm run bench -- start lists`.
 */
async function main() {
  prepareSettings()
  if (!(await ensureWebBuild())) process.exit(1)
  await build('Bare page', () => exportWeb(BARE, 'bench/pages/bare'))
  await build('Page for lists, charts, ledger, photos and store', () =>
    exportWeb(KIT, 'bench/pages/kit'),
  )

  const browser = await launchBrowser()
  // The servers come back in the order of the folders, so the names on the left must keep that
  // order.
  const [app, bare, kit] = await Promise.all(
    [WEB_BUILD, BARE, KIT].map(folder => startServer({ port: 0, folder })),
  )
  const phone = (server: Server, rate: number): Phone => ({ browser, server, rate })
  // The keys are the names that the command line accepts, and their order is the order of work:
  // asking for "lists start" still measures start first.
  const subjects: Readonly<Record<string, (rate: number) => Promise<Row[]>>> = {
    start: rate => measureStart(phone(app!, rate), phone(bare!, rate)),
    lists: rate => measureLists(phone(kit!, rate)),
    charts: rate => measureCharts(phone(kit!, rate)),
    live: rate => measureLiveValueRefresh(phone(kit!, rate)),
    ledger: rate => measureLedger(phone(app!, rate), phone(kit!, rate)),
    tickets: rate => measureTicketDays(phone(app!, rate), phone(kit!, rate)),
    orders: rate => measureLongOrders(phone(kit!, rate)),
    bills: rate => measureLongBills(phone(kit!, rate)),
    photos: rate => measurePhotos(phone(kit!, rate)),
    store: rate => measureOfflineStore(phone(kit!, rate)),
  }
  const asked = process.argv.slice(2)
  // A misspelt name stops everything before the first measurement, instead of being passed over.
  const unknown = asked.filter(name => !(name in subjects))
  if (unknown.length)
    throw new Error(`Nothing is called ${unknown.join()}. Ask for ${Object.keys(subjects).join()}.`)
  let failed = 0
  for (const [name, measure] of Object.entries(subjects)) {
    if (asked.length > 0 && !asked.includes(name)) continue
    try {
      // The slowed run ends before the one at full speed begins. Both must succeed, or no table is
      // printed for this subject.
      printTable(await measure(SLOWDOWN), await measure(1))
    } catch (error) {
      failed += 1
      console.error(`Not measured: ${name}.`, error)
    }
  }
  // Exits although the servers and the browser are still open. The code is the number of failed
  // subjects, so 0 means that all those asked for were measured.
  process.exit(failed)
}

main().catch(error => {
  console.error(error)
  process.exit(1)
})
