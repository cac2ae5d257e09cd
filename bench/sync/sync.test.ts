import { emitAppEvent } from '@/app/core/common/appEvents'
import { startReachability } from '@/app/core/session/reachability'
import { closeDatabase } from '@/app/offline/offlineDatabase'
import { session } from '@/modules/abnormal-ticket/service/session'
import { testDisk } from '@/platform/testDisk'
import { ME } from './cloud'
import { watchTimers } from './network'
import { playDays } from './playDays'
import { runDay } from './syncRun'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))
jest.mock('@/platform/network', () => ({ watchNetwork: jest.fn() }))
jest.mock('@/platform/pictureContent', () => ({ readPicture: async (uri: string) => uri }))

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
  () => playDays(runDay),
  TIME_FOR_ALL,
)
