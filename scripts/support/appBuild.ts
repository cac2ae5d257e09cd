import { createHash } from 'node:crypto'
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { sharpenWeb } from './sharpenWeb'
import { compressFolder } from './compress'
import { inRoot, ROOT } from './root'
import { runProgram, runStep, type Outcome } from './runStep'

export const WEB_BUILD = inRoot('dist/web')
/** The app with the gallery of its widgets, for journeys through those that no screen opens yet. */
export const GALLERY_BUILD = inRoot('dist/gallery')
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

export const ENVIRONMENT = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' }

/** The project is the app, or the folder of a page that is built beside it. */
export const exportApp = (
  platform: 'web' | 'android' | 'ios',
  folder: string,
  project = '.',
  environment: Readonly<Record<string, string>> = {},
): Promise<Outcome> =>
  runProgram('expo', ['export', '-p', platform, '--output-dir', folder, project], {
    ...ENVIRONMENT,
    ...environment,
  })

/** A browser build as the server gives it out. */
export async function exportWeb(
  folder: string,
  project?: string,
  environment?: Readonly<Record<string, string>>,
): Promise<Outcome> {
  const outcome = await exportApp('web', folder, project, environment)
  if (outcome.isGood) {
    sharpenWeb(folder)
    await compressFolder(folder)
  }
  return outcome
}

function isFresh(build: string): boolean {
  const mark = join(build, MARK)
  return existsSync(mark) && readFileSync(mark, 'utf8') === digestOfSources()
}

/** The build takes its place when it is whole: a running server never serves half of one. */
export async function buildWeb(build = WEB_BUILD): Promise<Outcome> {
  const digest = digestOfSources()
  const folder = `${build}-${process.pid}`
  const environment = build === GALLERY_BUILD ? { WITH_GALLERY: '1' } : undefined
  const outcome = await exportWeb(folder, undefined, environment)
  if (outcome.isGood) {
    writeFileSync(join(folder, MARK), digest)
    rmSync(build, { recursive: true, force: true })
    renameSync(folder, build)
  }
  rmSync(folder, { recursive: true, force: true })
  return outcome
}

/** Builds only after a change. Answers whether there is a build that fits the sources. */
export const ensureWebBuild = async (build = WEB_BUILD): Promise<boolean> => {
  const name = build === GALLERY_BUILD ? 'Gallery build' : 'Browser build'
  return isFresh(build) || (await runStep(name, () => buildWeb(build))).isGood
}

export const ensureJourneyBuilds = async (): Promise<boolean> =>
  (await ensureWebBuild()) && ensureWebBuild(GALLERY_BUILD)
