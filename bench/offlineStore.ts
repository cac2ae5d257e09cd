import { chromium } from 'playwright-core'
import { launchOptions } from '@/e2e/support/browser'
import type { Server } from '@/service/server'
import type { measures } from './pages/kit'
import { slowDown } from './support/phone'
import type { Row } from './support/table'

const RUNS = 5

type Times = Awaited<ReturnType<typeof measures.queueAndRead>>

const MEASURES = {
  'Queueing 1,000 offline changes and reading them': 'queueAndRead()',
  'Storing a day of 1,000 tickets and reading it': 'storeAndReadDay()',
}

/** The offline store, against the SQLite library with plain statements for the same rows. */
export async function measureOfflineStore({ address }: Server): Promise<Row[]> {
  // The others' profiles live in memory, where files are several times slower than on a disk.
  const profile = await chromium.launchPersistentContext('', launchOptions())
  const page = await profile.newPage()
  await page.goto(address)
  await slowDown(page)
  const rows: Row[] = []
  for (const [what, measure] of Object.entries(MEASURES)) {
    const times: Times[] = []
    for (let run = 0; run < RUNS; run += 1) times.push(await page.evaluate<Times>(measure))
    const [app, bare] = [times.map(time => time.app), times.map(time => time.library)]
    rows.push({ what, unit: 'ms', app, bare })
  }
  await profile.close()
  return rows
}
