import { chromium } from 'playwright-core'
import { launchOptions } from '@/e2e/support/browser'
import type { Server } from '@/service/server'
import type { measures } from './pages/kit'
import { slowDown } from './support/phone'
import type { Row } from './support/table'

const RUNS = 3

type Times = Awaited<ReturnType<typeof measures.queueAndRead>>

/** The queue of changes made offline, against the SQLite library with the same statements. */
export async function measureOfflineStore({ address }: Server): Promise<Row[]> {
  // The others' profiles live in memory, where files are several times slower than on a disk.
  const profile = await chromium.launchPersistentContext('', launchOptions())
  const page = await profile.newPage()
  await page.goto(address)
  await slowDown(page)
  const times: Times[] = []
  for (let run = 0; run < RUNS; run += 1) times.push(await page.evaluate<Times>('queueAndRead()'))
  await profile.close()
  return [
    {
      what: 'Queueing 1,000 offline changes and reading them',
      unit: 'ms',
      app: times.map(({ app }) => app),
      bare: times.map(({ library }) => library),
    },
  ]
}
