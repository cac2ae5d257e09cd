import type { Browser } from 'playwright-core'
import { createApp, USUAL_LOOK } from '@/e2e/support/app'
import type { Server } from '@/service/server'
import type { measures } from './pages/kit'
import { slowDown } from './support/phone'
import type { Row } from './support/table'

const RUNS = 7

type Figures = Awaited<ReturnType<typeof measures.measureChart>>

async function measureChart(browser: Browser, server: Server, address: string): Promise<Figures> {
  const app = await createApp(browser, server, USUAL_LOOK)
  await app.open(address)
  await slowDown(app.page)
  const figures = await app.page.evaluate<Figures>('measureChart()')
  await app.close()
  return figures
}

/** A chart of 10,000 points, against a path through the same points. */
export async function measureCharts(browser: Browser, server: Server): Promise<Row[]> {
  const app: Figures[] = []
  const bare: Figures[] = []
  for (let run = 0; run < RUNS; run += 1) {
    app.push(await measureChart(browser, server, '/?chart'))
    bare.push(await measureChart(browser, server, '/?chart&bare'))
  }
  const of = (figure: keyof Figures) => ({
    app: app.map(one => one[figure]),
    bare: bare.map(one => one[figure]),
  })
  return [
    { what: 'Drawing a chart of 10,000 points', unit: 'ms', ...of('draw') },
    { what: '  a frame while it follows a finger', unit: 'ms', ...of('frame') },
  ]
}
