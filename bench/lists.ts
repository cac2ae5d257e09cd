import type { Browser } from 'playwright-core'
import { createApp, USUAL_LOOK } from '@/e2e/support/app'
import type { Server } from '@/service/server'
import type { measures } from './pages/kit'
import { slowDown } from './support/phone'
import type { Row } from './support/table'

const RUNS = 7

type Figures = Awaited<ReturnType<typeof measures.measureList>>

async function measureList(browser: Browser, server: Server, address: string): Promise<Figures> {
  const app = await createApp(browser, server, USUAL_LOOK)
  await app.open(address)
  await slowDown(app.page)
  const figures = await app.page.evaluate<Figures>('measureList()')
  await app.close()
  return figures
}

/** The app's list with 10,000 rows, against the platform's own with the same rows. */
export async function measureLists(browser: Browser, server: Server): Promise<Row[]> {
  const app: Figures[] = []
  const bare: Figures[] = []
  for (let run = 0; run < RUNS; run += 1) {
    app.push(await measureList(browser, server, '/'))
    bare.push(await measureList(browser, server, '/?bare'))
  }
  const of = (figure: keyof Figures) => ({
    app: app.map(one => one[figure]),
    bare: bare.map(one => one[figure]),
  })
  return [
    { what: 'Folding a section of 10,000 rows', unit: 'ms', ...of('fold') },
    { what: 'Unfolding it', unit: 'ms', ...of('unfold') },
    { what: 'Scrolling through it: the longest frame', unit: 'ms', ...of('longestFrame') },
    { what: '  unchanged rows drawn again', unit: '', ...of('drawnAgain') },
  ]
}
