import { chromium } from 'playwright-core'
import { rmSync } from 'node:fs'
import { launchOptions } from '@/e2e/support/browser'
import { stopWatchingNetwork, watchMemory } from './support/memory'
import { openFresh, slowDown, type Phone } from './support/phone'
import { makePhotos } from './support/photoFiles'
import { figuresOf, repeat } from './support/runs'
import type { Row } from './support/table'

const PHOTOS = 2000
/** Some rows before the last: the bare grid has no gaps between them, and may end a few rows early. */
const END = (PHOTOS / 3 - 30) * 126

type Figures = { readonly memory: number; readonly longestFrame: number }

/** With much memory, Chromium keeps whatever it has drawn, and both grids would fill it alike. */
function launchOnPhone() {
  const { args, ...options } = launchOptions()
  return chromium.launch({ ...options, args: [...args, '--enable-low-end-device-mode'] })
}

async function scrollOnce(
  { server, rate }: Phone,
  address: string,
  photos: readonly string[],
): Promise<Figures> {
  const browser = await launchOnPhone()
  const app = await openFresh(browser, server)
  await app.open(address)
  await app.see('Choose')
  await stopWatchingNetwork(app.page)
  await slowDown(app.page, rate)
  const peakDuring = await watchMemory(browser)

  const choice = app.page.waitForEvent('filechooser')
  await app.tap('Choose')
  await (await choice).setFiles(photos)
  await app.see('picker.grid')
  const scrolling = app.page.evaluate<number>(`scrollPhotos(${END})`)
  const memory = await peakDuring(scrolling)
  const longestFrame = await scrolling
  await browser.close()
  return { memory, longestFrame }
}

/** The photo library's grid, against the platform's own list with the same photos. */
export async function measurePhotos(phone: Phone): Promise<Row[]> {
  const { folder, files } = await makePhotos(PHOTOS)
  // At the same time, since each takes long: what else the machine does befalls both.
  const scrollBoth = async () => {
    const [app, bare] = await Promise.all([
      scrollOnce(phone, '/?photos', files),
      scrollOnce(phone, '/?photos&bare', files),
    ])
    return { app, bare }
  }
  const runs = await repeat(3, scrollBoth).finally(() => rmSync(folder, { recursive: true }))
  const of = figuresOf(runs)
  return [
    { what: 'Scrolling through 2,000 photos: the memory', unit: 'MB', ...of('memory') },
    { what: '  the longest frame', unit: 'ms', ...of('longestFrame') },
  ]
}
