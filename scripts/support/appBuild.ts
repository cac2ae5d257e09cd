import { createHash } from 'node:crypto'
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { sharpenWeb } from './sharpenWeb'
import { compressFolder } from './compress'
import { inRoot, ROOT } from './root'
import { runProgram, runStep, type Outcome } from './runStep'

export const WEB_BUILD = inRoot('dist/web')
const MARK = '.sources'

// Whatever is not known to stay out of the app counts as its source.
const OTHER_FOLDERS = [
  'node_modules',
  'dist',
  'android',
  'ios',
  'service',
  'scripts',
  'e2e',
  'bench',
]
const NO_SOURCE = /^\.|^__mocks__$|\.(md|log)$|\.test\.tsx?$/

function filesIn(folder: string, left: readonly string[] = []): string[] {
  const entries = readdirSync(folder, { withFileTypes: true }).filter(
    ({ name }) => !left.includes(name) && !NO_SOURCE.test(name),
  )
  return entries.flatMap(entry => {
    const path = join(folder, entry.name)
    return entry.isDirectory() ? filesIn(path) : [path]
  })
}

function digestOfSources(): string {
  const digest = createHash('sha256')
  for (const file of filesIn(ROOT, OTHER_FOLDERS).sort()) {
    digest.update(file).update(readFileSync(file))
  }
  return digest.digest('hex')
}

const ENVIRONMENT = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' }

/** The project is the app, or the folder of a page that is built beside it. */
export const exportApp = (
  platform: 'web' | 'android' | 'ios',
  folder: string,
  project = '.',
): Promise<Outcome> =>
  runProgram('expo', ['export', '-p', platform, '--output-dir', folder, project], ENVIRONMENT)

/** A browser build as the server gives it out. */
export async function exportWeb(folder: string, project?: string): Promise<Outcome> {
  const outcome = await exportApp('web', folder, project)
  if (outcome.isGood) {
    sharpenWeb(folder)
    await compressFolder(folder)
  }
  return outcome
}

function isWebBuildFresh(): boolean {
  const mark = join(WEB_BUILD, MARK)
  return existsSync(mark) && readFileSync(mark, 'utf8') === digestOfSources()
}

/** The build takes its place when it is whole: a running server never serves half of one. */
export async function buildWeb(): Promise<Outcome> {
  const digest = digestOfSources()
  const folder = inRoot(`dist/web-${process.pid}`)
  const outcome = await exportWeb(folder)
  if (outcome.isGood) {
    writeFileSync(join(folder, MARK), digest)
    rmSync(WEB_BUILD, { recursive: true, force: true })
    renameSync(folder, WEB_BUILD)
  }
  rmSync(folder, { recursive: true, force: true })
  return outcome
}

/** Builds only after a change. Answers whether there is a build that fits the sources. */
export const ensureWebBuild = async (): Promise<boolean> =>
  isWebBuildFresh() || (await runStep('Browser build', buildWeb)).isGood
