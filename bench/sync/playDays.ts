import { writeFileSync } from 'node:fs'
import { add, NONE, type Losses } from './losses'

/** `bench/syncRuns.ts` asks for more. */
const { SYNC_SEED = '1', SYNC_RUNS = '15', SYNC_RESULT } = process.env

/** Plays days, each from a seed of its own, and expects that nothing has come to harm. */
export async function playDays(runDay: (seed: number) => Promise<Losses>): Promise<void> {
  let total = NONE
  const bad: number[] = []
  for (let seed = Number(SYNC_SEED), left = Number(SYNC_RUNS); left > 0; seed += 1, left -= 1) {
    const { done, ...losses } = await runDay(seed)
    if (Object.values(losses).some(Boolean)) bad.push(seed)
    total = add(total, { done, ...losses })
  }
  if (SYNC_RESULT) writeFileSync(SYNC_RESULT, JSON.stringify({ total, bad }))
  expect({ ...total, bad }).toEqual({ ...NONE, done: expect.any(Number), bad: [] })
}
