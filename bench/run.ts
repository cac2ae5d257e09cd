import { launchBrowser } from '@/e2e/support/browser'
import { ensureWebBuild, exportWeb, WEB_BUILD } from '@/scripts/support/appBuild'
import { inRoot } from '@/scripts/support/root'
import { runStep, type Outcome } from '@/scripts/support/runStep'
import { prepareSettings } from '@/scripts/support/settings'
import { startServer } from '@/service/server'
import { measureCharts } from './charts'
import { measureLists } from './lists'
import { measureOfflineStore } from './offlineStore'
import { measurePhotos } from './photos'
import { measureStart } from './startUp'
import { SLOWDOWN } from './support/phone'
import { printTable } from './support/table'

const BARE = inRoot('dist/bench/bare')
const KIT = inRoot('dist/bench/kit')

async function build(name: string, work: () => Promise<Outcome>): Promise<void> {
  if (!(await runStep(name, work)).isGood) process.exit(1)
}

/** Compares the app with the least that could stand in its place: `npm run bench`. */
async function main() {
  prepareSettings()
  if (!(await ensureWebBuild())) process.exit(1)
  await build('Bare page', () => exportWeb(BARE, 'bench/pages/bare'))
  await build('Page for lists, charts, photos and store', () => exportWeb(KIT, 'bench/pages/kit'))

  const browser = await launchBrowser()
  const kit = await startServer({ port: 0, folder: KIT })
  const rows = [
    ...(await measureStart(browser, WEB_BUILD, BARE)),
    ...(await measureLists(browser, kit)),
    ...(await measureCharts(browser, kit)),
    ...(await measurePhotos(kit)),
    ...(await measureOfflineStore(kit)),
  ]
  console.log(`\nMedians, on a phone that is ${SLOWDOWN} times slower than this machine:\n`)
  printTable(rows)
  process.exit(0)
}

main().catch(error => {
  console.error(error)
  process.exit(1)
})
