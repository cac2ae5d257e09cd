import type { Browser } from 'playwright-core'
import { mkdirSync, readdirSync } from 'node:fs'
import { availableParallelism } from 'node:os'
import { join } from 'node:path'
import { performance } from 'node:perf_hooks'
import { stripVTControlCharacters } from 'node:util'
import { GALLERY_BUILD, WEB_BUILD } from '@/scripts/support/appBuild'
import { startServer } from '@/service/server'
import { createApp, USUAL_LOOK } from './app'
import { launchBrowser } from './browser'
import { journeys, type Journey } from './journey'

const FOLDER = join(__dirname, '..')
const PICTURES = join(FOLDER, '../dist/journeys')
const TIME_LIMIT = 120_000

function endsInTime(work: Promise<void>): Promise<void> {
  let timer: NodeJS.Timeout
  const limit = new Promise<never>((_resolve, reject) => {
    const error = new Error(`It took longer than ${TIME_LIMIT / 1000} s.`)
    timer = setTimeout(() => reject(error), TIME_LIMIT)
  })
  return Promise.race([work, limit]).finally(() => clearTimeout(timer))
}

/** Answers what went wrong; nothing, where the journey came through. */
async function walk(browser: Browser, { name, steps, look, isInGallery }: Journey) {
  const folder = isInGallery ? GALLERY_BUILD : WEB_BUILD
  const server = await startServer({ port: 0, folder, isTest: true })
  const app = await createApp(browser, server, { ...USUAL_LOOK, ...look })
  try {
    await endsInTime(steps(app))
  } catch (error) {
    app.failures.unshift(error instanceof Error ? error.stack! : String(error))
  }
  if (app.failures.length > 0) {
    const picture = join(PICTURES, `${name.replace(/[^\p{L}\p{N}]+/gu, '-')}.png`)
    const isTaken = await app.page.screenshot({ path: picture }).catch(() => null)
    if (isTaken) app.failures.push(`The screen at that moment: ${picture}`)
  }
  await app.close()
  await server.close()
  return app.failures
}

/** Walks the journeys of `e2e/*.journey.ts` whose names contain the text, several at a time. */
export async function runJourneys(text = '') {
  for (const name of readdirSync(FOLDER).sort()) {
    if (name.endsWith('.journey.ts')) await import(join(FOLDER, name))
  }
  const waiting = journeys.filter(({ name }) => name.includes(text))
  const counts = { passed: 0, failed: 0 }
  if (waiting.length === 0) return counts

  mkdirSync(PICTURES, { recursive: true })
  const browser = await launchBrowser()
  const walkNext = async (): Promise<void> => {
    const next = waiting.shift()
    if (!next) return
    const start = performance.now()
    const failures = await walk(browser, next)
    counts[failures.length > 0 ? 'failed' : 'passed'] += 1
    const time = ((performance.now() - start) / 1000).toFixed(1)
    console.log(`  ${failures.length > 0 ? '✗' : '✓'} ${next.name} (${time} s)`)
    for (const failure of failures) {
      console.log(stripVTControlCharacters(failure).replace(/^/gm, '      '))
    }
    return walkNext()
  }
  const walkers = Math.max(1, Math.floor(availableParallelism() / 2))
  await Promise.all(Array.from({ length: walkers }, walkNext))
  await browser.close()
  return counts
}
