import { existsSync, mkdtempSync, readFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { refuse } from '@/scripts/support/parameters'
import { runProgram } from '@/scripts/support/runStep'
import type { Losses } from './sync/losses'

const AT_ONCE = 3
const PARTS = 20
/** The ticket tab; older work orders and logbook tickets. */
const KINDS = ['bench/sync/sync.test', 'bench/sync/older'] as const

type Result = { readonly total: Losses; readonly bad: readonly number[] }

/**
 * Days of offline work with a bad network, and what became of it: `npx tsx bench/syncRuns.ts 1000`. A
 * seed that it names plays again with SYNC_SEED=…, SYNC_RUNS=1 and `npx jest` with the name before it.
 */
async function main() {
  const runs = Number(process.argv[2] ?? 1000)
  if (!(runs > 0)) refuse(`${process.argv[2]} is no number of days.`)
  const folder = mkdtempSync(join(tmpdir(), 'sync-'))
  const size = Math.ceil(runs / PARTS)
  const parts = KINDS.flatMap(kind =>
    Array.from({ length: PARTS }, (_, part) => ({ kind, first: part * size + 1 })),
  )
  const results: Result[] = []

  async function work(): Promise<void> {
    for (let part = parts.shift(); part !== undefined; part = parts.shift()) {
      const { kind, first } = part
      const last = Math.min(first + size - 1, runs)
      if (last < first) continue
      const SYNC_RESULT = join(folder, `${KINDS.indexOf(kind)}-${first}.json`)
      const days = { SYNC_SEED: String(first), SYNC_RUNS: String(last - first + 1) }
      const { output } = await runProgram('jest', [kind], { ...days, SYNC_RESULT })
      if (!existsSync(SYNC_RESULT)) throw new Error(output)
      const result = JSON.parse(readFileSync(SYNC_RESULT, 'utf8')) as Result
      const { bad } = result
      console.log(
        `${bad.length > 0 ? '✗' : '✓'} ${kind}: days ${first} to ${last} ${bad.join(' ')}`,
      )
      results.push(result)
    }
  }
  await Promise.all(Array.from({ length: AT_ONCE }, work))

  const sum = (kind: keyof Losses) => results.reduce((all, { total }) => all + total[kind], 0)
  console.log(`\n${runs} days of each kind with ${sum('done')} pieces of work:`)
  for (const kind of ['lost', 'doubled', 'undone', 'stuck', 'falselyReported'] as const)
    console.log(`${kind.padEnd(20)}${sum(kind)}`)
  process.exit(results.some(({ bad }) => bad.length > 0) ? 1 : 0)
}

main().catch(error => {
  console.error(error)
  process.exit(1)
})
