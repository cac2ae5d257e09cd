import { writeFileSync } from 'node:fs'
import { emitAppEvent } from '@/app/core/common/appEvents'
import { startReachability } from '@/app/core/session/reachability'
import { closeDatabase } from '@/app/tickets/data/offline/offlineDatabase'
import { session } from '@/modules/abnormal-ticket/service/session'
import { testDisk } from '@/platform/testDisk'
import { ME } from './cloud'
import { add, NONE } from './losses'
import { watchTimers } from './network'
import { runDay } from './syncRun'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))
jest.mock('@/platform/network', () => ({ watchNetwork: jest.fn() }))
jest.mock('@/platform/pictureContent', () => ({ readPicture: async (uri: string) => uri }))

/** `bench/syncRuns.ts` asks for more. */
const { SYNC_SEED = '1', SYNC_RUNS = '15', SYNC_RESULT } = process.env
const TIME_FOR_ALL = 3_600_000

beforeAll(() => {
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] })
  watchTimers()
  startReachability()
  emitAppEvent('agreePrivacy')
  session.change({ ...ME, host: 'https://cloud.example/bff/zt/rest/', customerId: 3 })
})
afterAll(async () => {
  await closeDatabase()
  testDisk.wipe()
})

test(
  'work done with a bad network arrives once, and is not called sent before',
  async () => {
    let total = NONE
    const bad: number[] = []
    for (let seed = Number(SYNC_SEED), left = Number(SYNC_RUNS); left > 0; seed += 1, left -= 1) {
      const { done, ...losses } = await runDay(seed)
      if (Object.values(losses).some(Boolean)) bad.push(seed)
      total = add(total, { done, ...losses })
    }
    if (SYNC_RESULT) writeFileSync(SYNC_RESULT, JSON.stringify({ total, bad }))
    expect({ ...total, bad }).toEqual({ ...NONE, done: expect.any(Number), bad: [] })
  },
  TIME_FOR_ALL,
)
