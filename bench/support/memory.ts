import type { Browser, Page } from 'playwright-core'
import { execFile } from 'node:child_process'
import { setTimeout as wait } from 'node:timers/promises'
import { promisify } from 'node:util'

const run = promisify(execFile)
const PAUSE = 50

/** What the processes that draw pages hold, decoded pictures included, in MB. */
async function memoryOf(processes: string): Promise<number> {
  const { stdout } = await run('ps', ['-o', 'rss=', '-p', processes])
  return stdout.split('\n').reduce((sum, size) => sum + Number(size) / 1000, 0)
}

/** Answers a function that says how much more the browser's pages hold at most during some work. */
export async function watchMemory(browser: Browser) {
  const session = await browser.newBrowserCDPSession()
  const { processInfo } = await session.send('SystemInfo.getProcessInfo')
  await session.detach()
  const processes = String(processInfo.filter(one => one.type === 'renderer').map(({ id }) => id))
  const before = await memoryOf(processes)

  return async (work: Promise<unknown>): Promise<number> => {
    let isDone = false
    const end = () => (isDone = true)
    work.then(end, end)
    let peak = before
    while (!isDone) {
      peak = Math.max(peak, await memoryOf(processes))
      await wait(PAUSE)
    }
    return peak - before
  }
}

type Watched = {
  readonly _connection: {
    toImpl(page: Page): {
      delegate: { _mainFrameSession: { _client: { send(method: string): Promise<void> } } }
    }
  }
}

/**
 * Chromium keeps the content of every picture for whoever watches the network, and Playwright always
 * does: after some hundred pictures that is more than the page itself holds.
 */
export async function stopWatchingNetwork(page: Page): Promise<void> {
  const { delegate } = (page as unknown as Watched)._connection.toImpl(page)
  await delegate._mainFrameSession._client.send('Network.disable')
}
