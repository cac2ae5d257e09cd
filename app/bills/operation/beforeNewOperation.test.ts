import { POWER_OFF } from '@/app/bills/data/billRecords'
import { inTime } from '@/app/core/net/inTime'
import { defaultFetch } from '@/app/core/net/networkClient'
import { beforeNewOperation } from './beforeNewOperation'

jest.mock('@/app/core/net/networkClient', () => ({ defaultFetch: jest.fn() }))

const SLOW = 8000
const ANSWERS: readonly (readonly [string, unknown])[] = [
  [
    '/work/info/',
    { id: 5, workTicketOperationList: [1, 2, 3].map(id => ({ id, operationType: POWER_OFF })) },
  ],
  ['/listUnboundHierarchyId', { powerDown: [{ hierarchyId: 44 }], powerUp: [{ hierarchyId: 44 }] }],
  ['/view/', { id: 1 }],
]

test('a slow line can tell in time what there is before the fourth operation of a work bill', async () => {
  jest.useFakeTimers()
  jest.mocked(defaultFetch).mockImplementation(async ({ url }) => {
    await new Promise(resolve => setTimeout(resolve, SLOW))
    return ANSWERS.find(([part]) => url.includes(part))?.[1] as never
  })
  const draft = { workTicketId: 5, operationType: POWER_OFF, circuitHierarchyId: 44 }
  const look = inTime(beforeNewOperation(draft as never, () => false)())
  const outcome = look.then(
    before => before,
    error => error,
  )
  await jest.advanceTimersByTimeAsync(60_000)
  expect(await outcome).toEqual({ made: undefined, isDue: true })
})
