import { emitAppEvent } from '@/app/core/common/appEvents'
import { startReachability } from '@/app/core/session/reachability'
import { secureStore } from '@/app/core/session/secureStore'
import { closeDatabase } from '@/app/offline/offlineDatabase'
import { testDisk } from '@/platform/testDisk'
import { watchTimers } from '../network'
import { playDays } from '../playDays'
import { ME } from './cloud'
import { runOlderDay } from './olderRun'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))
jest.mock('@/platform/network', () => ({ watchNetwork: jest.fn() }))
jest.mock('@/platform/upload')
// Those who wait for their turn would wait for a dead app, too.
jest.mock('@/app/media/cache/turns', () => ({ createTurns: () => (work: () => unknown) => work() }))

const TIME_FOR_ALL = 3_600_000

beforeAll(async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  await secureStore.setUser(JSON.stringify({ Id: ME.id, Name: ME.name, RealName: ME.realName }))
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] })
  watchTimers()
  startReachability()
  emitAppEvent('agreePrivacy')
})
afterAll(async () => {
  await closeDatabase()
  testDisk.wipe()
})

test(
  'work on older orders arrives once with its pictures, and is not called sent before',
  () => playDays(runOlderDay),
  TIME_FOR_ALL,
)
