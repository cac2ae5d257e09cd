import type { Page } from 'playwright-core'
import { logIn } from '@/e2e/support/roads'
import { openFresh, slowDown, type Phone } from './support/phone'
import { figuresOf, repeat } from './support/runs'
import type { Row } from './support/table'

type Start = { readonly time: number; readonly wire: number; readonly unpacked: number }

/**
 * Runs in the page: says when the control has been drawn, lies uncovered, and the page is free to
 * answer a touch, and what was loaded until then.
 */
function reportStart(testId: string): void {
  // Released builds silence the console.
  const { debug } = console
  const timer = setInterval(() => {
    const control = document.querySelector(`[data-testid="${testId}"]`)
    if (!control) return
    const { x, y, width, height } = control.getBoundingClientRect()
    if (!control.contains(document.elementFromPoint(x + width / 2, y + height / 2))) return
    clearInterval(timer)
    requestAnimationFrame(() =>
      setTimeout(() => {
        const time = performance.now()
        const loaded = performance
          .getEntries()
          .filter(entry => entry instanceof PerformanceResourceTiming)
        const wire = loaded.reduce((sum, { transferSize }) => sum + transferSize / 1000, 0)
        const unpacked = loaded.reduce(
          (sum, { decodedBodySize }) => sum + decodedBodySize / 1000,
          0,
        )
        debug(JSON.stringify({ time, wire, unpacked }))
      }),
    )
  }, 10)
}

async function start(page: Page, address: string, testId: string, rate: number): Promise<Start> {
  await slowDown(page, rate)
  await page.addInitScript(reportStart, testId)
  const report = page.waitForEvent('console', message => message.text().startsWith('{"time"'))
  await page.goto(address)
  return JSON.parse((await report).text())
}

/** A fresh profile each time, with nothing in its cache. */
async function startOnce(
  { browser, server, rate }: Phone,
  testId: string,
  hasSession = false,
): Promise<Start> {
  const app = await openFresh(browser, server)
  if (hasSession) {
    await app.open()
    await logIn(app)
    await app.see(testId)
    const session = await app.page.context().newCDPSession(app.page)
    await session.send('Network.clearBrowserCache')
    await app.page.close()
  }
  const page = await app.page.context().newPage()
  const result = await start(page, server.address, testId, rate)
  await app.close()
  return result
}

/** From the address to the first screen that can be used, against a page with one text and one input. */
export async function measureStart(app: Phone, barePage: Phone): Promise<Row[]> {
  // In turn, so that what else the machine does befalls all of them.
  const runs = await repeat(9, async () => ({
    bare: await startOnce(barePage, 'bare.input'),
    visitor: await startOnce(app, 'login.agree'),
    user: await startOnce(app, 'main.tab.profile', true),
  }))
  const rowsOf = (who: 'visitor' | 'user', what: string): Row[] => {
    const of = figuresOf(runs.map(({ bare, [who]: app }) => ({ app, bare })))
    return [
      { what, unit: 'ms', ...of('time') },
      { what: '  loaded for it, packed', unit: 'kB', ...of('wire') },
      { what: '  loaded for it, unpacked', unit: 'kB', ...of('unpacked') },
    ]
  }
  return [
    ...rowsOf('visitor', 'Start of a new visitor'),
    ...rowsOf('user', 'Start of a user with a session'),
  ]
}
