import { runJourneys } from '@/e2e/support/runner'
import { ensureJourneyBuilds } from './support/appBuild'
import { prepareSettings } from './support/settings'

/** The journeys alone, or some by a part of their names: `npx tsx scripts/journeys.ts "a login"`. */
async function main() {
  prepareSettings()
  if (!(await ensureJourneyBuilds())) process.exit(1)
  const { passed, failed } = await runJourneys(process.argv[2])
  console.log(`${passed} passed, ${failed} failed`)
  process.exit(failed === 0 && passed > 0 ? 0 : 1)
}

void main()
