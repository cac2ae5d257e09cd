import type { Browser, Page } from 'playwright-core'
import { createApp, USUAL_LOOK } from '@/e2e/support/app'
import { logIn } from '@/e2e/support/roads'
import { startServer, type Server } from '@/service/server'
import { slowDown } from './support/phone'
import type { Row } from './support/table'

const RUNS = 9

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
        const unpacked = loaded.reduce((sum, { decodedBodySize }) => sum + decodedBodySize / 1000, 0)
        debug(JSON.stringify({ time, wire, unpacked }))
      }),
    )
  }, 10)
}

async function start(page: Page, address: string, testId: string): Promise<Start> {
  await slowDown(page)
  await page.addInitScript(reportStart, testId)
  const report = page.waitForEvent('console', message => message.text().startsWith('{"time"'))
  await page.goto(address)
  return JSON.parse((await report).text())
}

/** A fresh profile each time, with nothing in its cache. */
async function startOnce(browser: Browser, server: Server, testId: string, hasSession = false) {
  const app = await createApp(browser, server, USUAL_LOOK)
  if (hasSession) {
    await app.open()
    await logIn(app)
    await app.see(testId)
    const session = await app.page.context().newCDPSession(app.page)
    await session.send('Network.clearBrowserCache')
    await app.page.close()
  }
  const page = await app.page.context().newPage()
  const result = await start(page, server.address, testId)
  await app.close()
  return result
}

/** From the address to the first screen that can be used, against a page with one text and one input. */
export async function measureStart(browser: Browser, app: string, bare: string): Promise<Row[]> {
  const [appServer, bareServer] = await Promise.all(
    [app, bare].map(folder => startServer({ port: 0, folder })),
  )
  const barePages: Start[] = []
  const visitors: Start[] = []
  const users: Start[] = []
  // In turn, so that what else the machine does befalls all of them.
  for (let run = 0; run < RUNS; run += 1) {
    barePages.push(await startOnce(browser, bareServer!, 'bare.input'))
    visitors.push(await startOnce(browser, appServer!, 'login.agree'))
    users.push(await startOnce(browser, appServer!, 'main.tab.profile', true))
  }
  await Promise.all([appServer!.close(), bareServer!.close()])

  const rows = (who: string, starts: readonly Start[]): Row[] => {
    const of = (figure: keyof Start) => ({
      app: starts.map(one => one[figure]),
      bare: barePages.map(one => one[figure]),
    })
    return [
      { what: `Start of ${who}`, unit: 'ms', ...of('time') },
      { what: '  loaded for it, packed', unit: 'kB', ...of('wire') },
      { what: '  loaded for it, unpacked', unit: 'kB', ...of('unpacked') },
    ]
  }
  return [...rows('a new visitor', visitors), ...rows('a user with a session', users)]
}
