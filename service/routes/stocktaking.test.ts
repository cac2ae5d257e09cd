/*
 * These tests talk to a running server through the test client. One server serves them all and is
 * reset after each test, so changes do not carry over. The first test checks paging and that
 * stocktakings stay out of the daily list. The second takes one stocktaking from checking to a new
 * device in the ledger, and its steps depend on their order.
 */
import { startServer, type Server } from '../server'
import { askAs, type Ask } from '../testClient'

let server: Server
beforeAll(async () => {
  // Port 0 lets the system choose a free port, so the tests read the address from the server.
  server = await startServer({ port: 0, isTest: true })
})
afterEach(() => server.reset())
afterAll(() => server.close())

const REST = '/bff/zt/rest'
const TICKET = `${REST}/ticket`

/**
 * Uses every node of the customer as a location, so that no stocktaking is missed for its place.
 */
async function stocktakings(ask: Ask, ticketStatus: number[], pageIndex = 1) {
  const nodes = await ask(`${REST}/common/hierarchyListV2`, { customerId: 2001 })
  const locations = nodes.map(({ id }: { id: number }) => ({ locationId: id }))
  return ask(`${TICKET}/appTicketList`, {
    ticketTypes: [11, 12],
    ticketStatus,
    locations,
    pageIndex,
    pageSize: 20,
  })
}

test('done stocktakings fill more than a page, and are no tickets of the day', async () => {
  const ask = await askAs(server.address)
  const [first, second] = [await stocktakings(ask, [50]), await stocktakings(ask, [50], 2)]
  // With a total of 27 the second page must hold 7. This works for totals from 20 to 40, since a
  // page holds no more than 20.
  expect([first.list.length, second.list.length]).toEqual([20, first.total - 20])
  const all = { ticketTypes: [], startDate: '2000-01-01', endDate: '2100-01-01' }
  const daily = await ask(`${TICKET}/daysTicketList`, all)
  expect(daily.map(({ id }: { id: string }) => id)).not.toContain(first.list[0].id)
})

test('devices are checked, found, approved and put into the ledger', async () => {
  const ask = await askAs(server.address)
  const { list } = await stocktakings(ask, [20])
  const { id, objectId, objectType } = list[0]
  // A device without extensionProperties has not been checked yet.
  const open = list[0].assets.find(
    ({ extensionProperties }: { extensionProperties?: object }) => !extensionProperties,
  )
  // Called twice: it succeeds during the work, and is refused once the ticket has been submitted.
  const check = (assetPointCheckState: number) =>
    ask(`${TICKET}/changePointCheckState`, {
      id,
      assetId: open.assetId,
      assetPointCheckState,
      assetRemark: '',
      assetTags: [],
    })
  expect(await check(2)).toBe(true)

  // The parent is the object of the ticket, so the new device will hang below it.
  const draft = { name: '备用仪表', code: 'PY-1', iconKey: '', parentId: objectId }
  const found = {
    id,
    assetName: '备用仪表',
    code: 'PY-1',
    assetType: 5,
    locationId: objectId,
    locationName: '一号厂房',
    locationType: objectType,
    extensionProperties: {
      assetPointCheckState: 4,
      assetLogo: '[]',
      assetInitData: { ...draft, paramsDetail: { LedgerParameters: [] } },
    },
  }
  expect(await ask(`${TICKET}/addDeviceInitData`, found)).toBe(true)
  expect(await ask(`${TICKET}/submit`, { id })).toBe(true)
  // The elements are awaited in turn, so the check is tried after submission and before approval.
  // A refusal comes back as its code.
  expect([await check(3), await ask(`${TICKET}/accept`, { id })]).toEqual(['10020', true])

  const { assets } = await ask(`${TICKET}/detail`, { id })
  // The device found was added last. Its id in the ticket goes along as id, so the answer can pair
  // it with the new one.
  const { assetId, extensionProperties } = assets.at(-1)
  const [{ newAssetId }] = await ask(`${REST}/common/createDevice`, {
    customerId: 2001,
    objectId,
    objectType,
    initAssets: [{ ...extensionProperties.assetInitData, id: assetId }],
  })
  const nodes = await ask(`${REST}/common/hierarchyListV2`, { customerId: 2001 })
  // A new device is expected at the end of the hierarchy. Its id was answered as text, hence the
  // conversion.
  expect(nodes.at(-1)).toMatchObject({ id: Number(newAssetId), name: '备用仪表' })
})
