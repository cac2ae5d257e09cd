import dayjs from 'dayjs'
import { startServer, type Server } from '../server'
import { askAs, type Ask } from '../testClient'

const REST = '/bff/zt/rest'
let server: Server
let ask: Ask
beforeAll(async () => {
  server = await startServer({ port: 0, isTest: true })
  ask = await askAs(server.address)
})
afterAll(() => server.close())

test('a dashboard leads to cards that answer for its days, with a gap where no value came', async () => {
  const [root] = await ask(`${REST}/common/hierarchyListV2`, { customerId: 2001 })
  const { items } = await ask(`${REST}/getDashboardDesignList`, { ownerType: 1, ownerId: root.id })
  const { layoutModules } = await ask(`${REST}/getDashboardViewLayout?dashboardId=${items[0].id}`)
  const days = await ask(`${REST}/getRecentDays`, { dashboardId: items[0].id })
  const end = dayjs().startOf('day').add(1, 'day')
  const cards = layoutModules.map(({ config }: { config: string }) => JSON.parse(config))
  const { id } = cards.find((card: { refData: { type: string } }) => card.refData.type === 'line')
  const answer = await ask(`${REST}/customAnalysis`, {
    cardId: id,
    customerId: 2001,
    startTime: end.subtract(days, 'day').unix(),
    endTime: end.unix(),
  })
  expect(answer.xAxis).toHaveLength(days)
  expect(answer.series[0].data.filter((value: number | null) => value === null)).toHaveLength(2)
})

test('another customer’s figures are refused', async () => {
  const body = { indicatorId: 11, year: 2025, customerId: 3001 }
  expect(await ask(`${REST}/show/rank`, body)).toBe(403)
  expect(await ask(`${REST}/getRecentDays`, { dashboardId: 3_001_000_010 })).toBe(403)
})
