/*
 * Draws 20 pictures of noise in a browser, then writes them in turn to as many JPEG files as asked
 * for. The caller gets the folder too, and has to remove it.
 */
import { chromium } from 'playwright-core'
import { mkdtempSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { launchOptions } from '@/e2e/support/browser'
import { bePatient } from './phone'

const DRAWN = 20
const SIZE = { width: 1000, height: 750 }

/**
 * Another seed gives other noise, which is what makes the drawings differ.
 */
const drawing = (seed: number) => `
  <body style="margin: 0">
    <svg width="100%" height="100%">
      <filter id="clouds">
        <feTurbulence baseFrequency="0.02" numOctaves="4" seed="${seed}" />
      </filter>
      <rect width="100%" height="100%" filter="url(#clouds)" />
    </svg>`

/** Photos in a folder of their own: a few drawings, each in many files that differ. */
export async function makePhotos(count: number) {
  const browser = await chromium.launch(launchOptions())
  const page = await browser.newPage({ viewport: SIZE })
  bePatient(page.context())
  const drawings: Buffer[] = []
  for (let seed = 0; seed < DRAWN; seed += 1) {
    await page.setContent(drawing(seed))
    drawings.push(await page.screenshot({ type: 'jpeg', quality: 80 }))
  }
  await browser.close()

  // The system adds random characters to the name, so that runs do not share a folder.
  const folder = mkdtempSync(join(tmpdir(), 'photos-'))
  // Files 3, 23 and 43 all show drawing 3, but end in "3", "23" and "43", so their bytes differ.
  const files = Array.from({ length: count }, (_, index) => {
    const file = join(folder, `${index}.jpg`)
    // What follows a picture's end is not read.
    writeFileSync(file, Buffer.concat([drawings[index % DRAWN]!, Buffer.from(String(index))]))
    return file
  })
  return { folder, files }
}
