/*
 * Runs the whole check of the project and turns it into one exit code. The settings are prepared
 * first, then types, lint and layout run side by side, and after them the Jest tests and the
 * browser journeys. Each part ends as a pair of counts, so a failed part does not keep the later
 * ones from running.
 */
import { mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { performance } from 'node:perf_hooks'
import { runJourneys } from '@/e2e/support/runner'
import { ensureJourneyBuilds } from './support/appBuild'
import { runProgram, runStep, seconds, type Outcome } from './support/runStep'
import { prepareSettings } from './support/settings'

type Counts = { readonly passed: number; readonly failed: number }

const asOne = ({ isGood }: Outcome): Counts => ({ passed: Number(isGood), failed: Number(!isGood) })

type JestReport = {
  readonly numPassedTests: number
  readonly numFailedTests: number
  /** Files that could not even be loaded. */
  readonly numRuntimeErrorTestSuites: number
}

async function runJest(): Promise<Counts> {
  const folder = mkdtempSync(join(tmpdir(), 'jest-'))
  const report = join(folder, 'report.json')
  const outcome = await runStep('Unit and component tests', () =>
    runProgram('jest', ['--silent', '--json', '--outputFile', report]),
  )
  try {
    const counted: JestReport = JSON.parse(readFileSync(report, 'utf8'))
    // A file that does not load has no failed tests to report, so it is counted on its own.
    const failed = counted.numFailedTests + counted.numRuntimeErrorTestSuites
    // Jest may end badly although no test failed. With 0 failures and a bad outcome, the larger of
    // 0 and 1 still makes the run fail.
    return { passed: counted.numPassedTests, failed: Math.max(failed, asOne(outcome).failed) }
  } catch {
    // Without a readable report nothing is known to have passed.
    return { passed: 0, failed: 1 }
  } finally {
    rmSync(folder, { recursive: true })
  }
}

async function walkJourneys(): Promise<Counts> {
  if (!(await ensureJourneyBuilds())) return { passed: 0, failed: 1 }
  const start = performance.now()
  console.log('Journeys in the browser')
  const counts = await runJourneys().catch(error => {
    console.log(error)
    return { passed: 0, failed: 1 }
  })
  console.log(`${counts.failed === 0 ? '✓' : '✗'} Journeys in the browser (${seconds(start)})`)
  return counts
}

async function main() {
  prepareSettings()
  const checks = await Promise.all([
    runStep('Types', () => runProgram('tsc', ['--noEmit'])),
    runStep('Lint', () => runProgram('eslint', ['.', '--max-warnings', '0'])),
    runStep('Layout', () => runProgram('prettier', ['--check', '--log-level', 'warn', '.'])),
  ])
  // The entries are awaited in order, so the journeys start only once Jest has ended.
  const all = [...checks.map(asOne), await runJest(), await walkJourneys()]
  const passed = all.reduce((sum, counts) => sum + counts.passed, 0)
  const failed = all.reduce((sum, counts) => sum + counts.failed, 0)
  console.log(`\n${passed} passed, ${failed} failed`)
  // A run in which nothing passed is a failure too.
  process.exit(failed === 0 && passed > 0 ? 0 : 1)
}

main().catch(error => {
  console.error(error)
  process.exit(1)
})
