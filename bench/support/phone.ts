import type { Browser, Page } from 'playwright-core'
import { createApp, USUAL_LOOK } from '@/e2e/support/app'
import type { Server } from '@/service/server'

/** How many times slower the phone is than this machine. */
export const SLOWDOWN = 4

export async function slowDown(page: Page): Promise<void> {
  const session = await page.context().newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN })
}

/** Lets a page of its own measure something in itself. */
export async function askPage<T>(
  browser: Browser,
  server: Server,
  { address, measure }: { readonly address: string; readonly measure: string },
): Promise<T> {
  const app = await createApp(browser, server, USUAL_LOOK)
  await app.open(address)
  await slowDown(app.page)
  const answer = await app.page.evaluate<T>(`${measure}()`)
  await app.close()
  return answer
}
