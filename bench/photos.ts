import { chromium } from 'playwright-core'
import { rmSync } from 'node:fs'
import { createApp, USUAL_LOOK } from '@/e2e/support/app'
import { launchOptions } from '@/e2e/support/browser'
import type { Server } from '@/service/server'
import { stopWatchingNetwork, watchMemory } from './support/memory'
import { slowDown } from './support/phone'
import { makePhotos } from './support/photoFiles'
import type { Row } from './support/table'

const RUNS = 3
const PHOTOS = 2000
/** A little before the last row: the app leaves a gap between rows, and the bare grid does not. */
const END = (PHOTOS / 3) * 126

type Figures = { readonly memory: number; readonly longestFrame: number }

/** With much memory, Chromium keeps whatever it has drawn, and both grids would fill it alike. */
function launchOnPhone() {
  const { args, ...options } = launchOptions()
  return chromium.launch({ ...options, args: [...args, '--enable-low-end-device-mode'] })
}

async function scrollOnce(
  server: Server,
  address: string,
  photos: readonly string[],
): Promise<Figures> {
  const browser = await launchOnPhone()
  const app = await createApp(browser, server, USUAL_LOOK)
  await app.open(address)
  await app.see('Choose')
  await stopWatchingNetwork(app.page)
  await slowDown(app.page)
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
export async function measurePhotos(server: Server): Promise<Row[]> {
  const { folder, files } = await makePhotos(PHOTOS)
  const app: Figures[] = []
  const bare: Figures[] = []
  try {
    for (let run = 0; run < RUNS; run += 1) {
      // At the same time, since each takes long: what else the machine does befalls both.
      const [ours, other] = await Promise.all([
        scrollOnce(server, '/?photos', files),
        scrollOnce(server, '/?photos&bare', files),
      ])
      app.push(ours)
      bare.push(other)
    }
  } finally {
    rmSync(folder, { recursive: true })
  }
  const of = (figure: keyof Figures) => ({
    app: app.map(one => one[figure]),
    bare: bare.map(one => one[figure]),
  })
  return [
    { what: 'Scrolling through 2,000 photos: the memory', unit: 'MB', ...of('memory') },
    { what: '  the longest frame', unit: 'ms', ...of('longestFrame') },
  ]
}
