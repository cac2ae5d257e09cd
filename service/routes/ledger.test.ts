import { startServer, type Server } from '../server'
import { askAs, type Ask } from '../testClient'

let server: Server
beforeAll(async () => {
  server = await startServer({ port: 0, isTest: true })
})
afterAll(() => server.close())

const PATH = '/bff/zt/rest'
type Item = { readonly name: string; readonly deviceParameterId: number; readonly tagId: number }

async function pointsOf(ask: Ask, kind: string): Promise<(name: string) => Item> {
  const nodes = await ask(`${PATH}/common/hierarchyListV2`, { customerId: 2001 })
  const device = nodes.find(({ name }: { name: string }) => name.endsWith(kind))
  const items: Item[] = await ask(`${PATH}/getDeviceConfigByHierarchy`, {
    hierarchyId: device.id,
    type: 2,
  })
  return name => items.find(item => item.name === name)!
}
const readingOf = (ask: Ask, { deviceParameterId: parameter }: Item) =>
  ask(`${PATH}/getRealtimeData`, { device: 1, parameter, gateway: 1 })

test('most points have a value, one has none, and one fails', async () => {
  const ask = await askAs(server.address)
  const meter = await pointsOf(ask, '电力仪表')
  expect((await readingOf(ask, meter('A相电流'))).val).toBeGreaterThan(0)
  const sensor = await pointsOf(ask, '温度传感器')
  expect(await readingOf(ask, sensor('C相母排'))).toEqual({ val: null })
  const controller = await pointsOf(ask, '电容补偿控制器')
  expect(await readingOf(ask, controller('电容器温度'))).toBe('20504')
})

test.each([
  ['three hours', 0, 3 * 3600, 13],
  ['a day', 1, 86_399, 24],
  ['a week', 2, 7 * 86_400 - 1, 7],
  ['a year', 3, 365 * 86_400 - 1, 12],
])('the history of %s has its values', async (_, step, length, count) => {
  const ask = await askAs(server.address)
  const { tagId } = (await pointsOf(ask, '电力仪表'))('有功电度')
  const startTime = new Date(2025, 0, 1).getTime() / 1000
  const body = { customerId: 2001, tags: [{ tagId, tagType: 1 }], startTime, step }
  const [series] = await ask(`${PATH}/tagHistory`, { ...body, endTime: startTime + length })
  expect(series.values).toHaveLength(count)
  expect(series.values.every(({ value }: { value: number }) => value > 0)).toBe(true)
})
