import type { Browser, BrowserContext, Page } from 'playwright-core'
import { createApp, USUAL_LOOK } from '@/e2e/support/app'
import type { Server } from '@/service/server'

/** How many times slower the phone is than this machine: a phone of the middle class. */
export const SLOWDOWN = 4

/** The machine may be busy with other work, and everything may take its time. */
export const bePatient = (context: BrowserContext): void => context.setDefaultTimeout(600_000)

/** Where something is measured; `rate` says how many times slower it is than this machine. */
export type Phone = { readonly browser: Browser; readonly server: Server; readonly rate: number }

export async function slowDown(page: Page, rate: number): Promise<void> {
  const session = await page.context().newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate })
}

/** The app, or a page of the bench, with nothing that others have stored or loaded. */
export async function openFresh(browser: Browser, server: Server) {
  const app = await createApp(browser, server, USUAL_LOOK)
  bePatient(app.page.context())
  return app
}

/** Calls one of the page's own measures. */
export async function measureOn<Figures>(
  { browser, server, rate }: Phone,
  address: string,
  call: string,
): Promise<Figures> {
  const app = await openFresh(browser, server)
  await app.open(address)
  await slowDown(app.page, rate)
  const figures = await app.page.evaluate<Figures>(call)
  await app.close()
  return figures
}
