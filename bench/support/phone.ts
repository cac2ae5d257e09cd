import type { Page } from 'playwright-core'

/** How many times slower the phone is than this machine: a phone of the middle class. */
export const SLOWDOWN = 4

export async function slowDown(page: Page): Promise<void> {
  const session = await page.context().newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN })
}
