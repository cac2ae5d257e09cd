import type { Browser } from 'playwright-core'
import type { Server } from '@/service/server'
import type { measures } from './pages/kit'
import { askPage } from './support/phone'
import type { Row } from './support/table'

const RUNS = 3

type Figures = Awaited<ReturnType<typeof measures.foldAndUnfold>> &
  Awaited<ReturnType<typeof measures.scrollThrough>>

async function measureList(browser: Browser, server: Server, address: string): Promise<Figures> {
  const scrolled = { address, measure: 'scrollThrough' }
  const folded = { address, measure: 'foldAndUnfold' }
  return {
    ...(await askPage<Omit<Figures, 'fold' | 'unfold'>>(browser, server, scrolled)),
    ...(await askPage<Pick<Figures, 'fold' | 'unfold'>>(browser, server, folded)),
  }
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
