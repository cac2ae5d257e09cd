import { chromium } from 'playwright-core'
import { launchOptions } from '@/e2e/support/browser'
import type { measures } from './pages/kit'
import { bePatient, slowDown, type Phone } from './support/phone'
import { repeat } from './support/runs'
import type { Row } from './support/table'

type Times = Awaited<ReturnType<typeof measures.queueAndRead>>

const MEASURES = {
  'Queueing 1,000 offline changes and reading them': 'queueAndRead()',
  'Storing a day of 1,000 tickets and reading it': 'storeAndReadDay()',
}

/** The offline store, against the SQLite library with plain statements for the same rows. */
export async function measureOfflineStore({ server, rate }: Phone): Promise<Row[]> {
  // The others' profiles live in memory, where files are several times slower than on a disk.
  const profile = await chromium.launchPersistentContext('', launchOptions())
  bePatient(profile)
  const page = await profile.newPage()
  await page.goto(server.address)
  await slowDown(page, rate)
  const rows: Row[] = []
  for (const [what, measure] of Object.entries(MEASURES)) {
    const times = await repeat(5, () => page.evaluate<Times>(measure))
    const [app, bare] = [times.map(time => time.app), times.map(time => time.library)]
    rows.push({ what, unit: 'ms', app, bare })
  }
  await profile.close()
  return rows
}
