import { inTime } from '@/app/core/net/inTime'
import { defaultFetch } from '@/app/core/net/networkClient'
import { beforeNewCommand } from './beforeNewCommand'

jest.mock('@/app/core/net/networkClient', () => ({ defaultFetch: jest.fn() }))

const SLOW = 8000
const ORDER = { circuitName: 'AH4', operationType: 2 }
const ROWS = [1, 2, 3].map(id => ({ ...ORDER, id }))

test('a slow line can tell in time which of several orders an earlier run has made', async () => {
  jest.useFakeTimers()
  jest.mocked(defaultFetch).mockImplementation(async ({ url }) => {
    await new Promise(resolve => setTimeout(resolve, SLOW))
    const id = Number(url.split('/').at(-1))
    return (id ? { ...ORDER, id } : { Items: ROWS, PageCount: 2 }) as never
  })
  const outcome = inTime(beforeNewCommand(ORDER, ({ id }) => id === 3)()).catch(String)
  await jest.advanceTimersByTimeAsync(60_000)
  expect(await outcome).toMatchObject({ made: { id: 3 } })
})
