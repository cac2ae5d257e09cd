import type { Browser } from 'playwright-core'
import type { Server } from '@/service/server'
import type { measures } from './pages/kit'
import { askPage } from './support/phone'
import type { Row } from './support/table'

const RUNS = 3

type Times = Awaited<ReturnType<typeof measures.queueAndRead>>

/** The queue of changes made offline, against the SQLite library with the same statements. */
export async function measureOfflineStore(browser: Browser, server: Server): Promise<Row[]> {
  const times: Times[] = []
  for (let run = 0; run < RUNS; run += 1)
    times.push(await askPage<Times>(browser, server, { address: '/', measure: 'queueAndRead' }))
  return [
    {
      what: 'Queueing and reading 1,000 offline changes',
      unit: 'ms',
      app: times.map(({ app }) => app),
      bare: times.map(({ library }) => library),
    },
  ]
}
