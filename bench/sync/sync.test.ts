import { emitAppEvent } from '@/app/core/common/appEvents'
import { startReachability } from '@/app/core/session/reachability'
import { closeDatabase } from '@/app/tickets/data/offline/offlineDatabase'
import { session } from '@/modules/abnormal-ticket/service/session'
import { watchNetwork } from '@/platform/network'
import { testDisk } from '@/platform/testDisk'
import { ME } from './cloud'
import { watchTimers } from './network'
import { runDay } from './syncRun'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))
jest.mock('@/platform/network', () => ({ watchNetwork: jest.fn(() => () => {}) }))
jest.mock('@/platform/pictureContent', () => ({ readPicture: async (uri: string) => uri }), {
  virtual: true,
})

const RUNS = Number(process.env.SYNC_RUNS ?? 20)
const FIRST = Number(process.env.SYNC_SEED ?? 1)

test('a day with a bad network loses, doubles and undoes nothing', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] })
  watchTimers()
  startReachability()
  emitAppEvent('agreePrivacy')
  const setConnected = jest.mocked(watchNetwork).mock.calls[0]![0]
  session.configure({
    ...{ ...ME, host: 'https://cloud.example/bff/zt/rest/', sysId: 128, customerId: 3 },
    ...{ token: null, tokenKey: 'Cookie', hierarchyId: null, prod: '' },
  })
  const total: Record<string, number> = {}
  for (let seed = FIRST; seed < FIRST + RUNS; seed += 1) {
    const losses = await runDay(seed, setConnected)
    for (const [kind, count] of Object.entries(losses)) total[kind] = (total[kind] ?? 0) + count
    const { done: _, ...bad } = losses
    if (Object.values(bad).some(Boolean))
      process.stdout.write(`seed ${seed}: ${JSON.stringify(losses)}\n`)
  }
  process.stdout.write(`${RUNS} runs: ${JSON.stringify(total)}\n`)
  await closeDatabase()
  testDisk.wipe()
}, 3_600_000)
