/*
 * Runs the ticket routes over a real server, as the executor in `ME` and as other users. One
 * server serves all tests and is reset after each, so a test may change tickets freely. Most tests
 * take an existing ticket by its state with `ticketIn`, act on it, and read the outcome back
 * through `detail`. Refusals show up as the fault code in text, such as '10020', or as the number
 * 400 for a body that is not accepted.
 */
import { timeText } from '../estate/workOrder'
import { startServer, type Server } from '../server'
import { askAs, type Ask } from '../testClient'

let server: Server
beforeAll(async () => {
  // Port 0 lets the system pick a free port, which is why the tests read `server.address`.
  server = await startServer({ port: 0, isTest: true })
})
afterEach(() => server.reset())
afterAll(() => server.close())

const PATH = '/bff/zt/rest/ticket'
const ticketTypes = [4, 9, 10, 2, 6, 15]
const ME = { userId: 5001, userName: 'chen.jie' }

/**
 * Finds a ticket of today in the given state whose first executor is `ME`, so that the executor
 * checks pass. It relies on the data having such a ticket; otherwise the destructuring in the
 * tests fails.
 */
async function ticketIn(ask: Ask, state: number, types = ticketTypes): Promise<{ id: string }> {
  const day = { searchDate: timeText().slice(0, 10), ticketTypes: types }
  const tickets = await ask(`${PATH}/ticketList`, day)
  return tickets.find(
    ({ ticketState, executors }: { ticketState: number; executors: { userId: number }[] }) =>
      ticketState === state && executors[0]!.userId === ME.userId,
  )
}
const stateOf = async (ask: Ask, id: string) => (await ask(`${PATH}/detail`, { id })).ticketState

test('a ticket goes its way once, and tells its history', async () => {
  const ask = await askAs(server.address)
  const { id } = await ticketIn(ask, 10, [4])
  const step = (name: string) => ask(`${PATH}/${name}`, { id })
  // State 10 is still to do, and `submit` starts from work in progress or rejected work.
  expect(await step('submit')).toBe('10020')
  // The second `submit` is refused because the first has already moved the ticket on.
  expect([await step('start'), await step('submit'), await step('submit')]).toEqual([
    true,
    true,
    '10020',
  ])
  expect([await step('accept'), await step('ignore')]).toEqual([true, '10020'])
  const { ticketState, ticketOperateLogs } = await ask(`${PATH}/detail`, { id })
  const types = ticketOperateLogs.map(
    ({ operationType }: { operationType: number }) => operationType,
  )
  // The history runs from the latest entry back: 33, 32 and 30 for accept, submit and start, then
  // the 10 that was there before. The refused steps have left no entry.
  expect([ticketState, types]).toEqual([50, [33, 32, 30, 10]])
  expect(await ask(`${PATH}/detail`, { id: '200110000000009999' })).toBe('10010')
})

test('a log is its author’s alone', async () => {
  const ask = await askAs(server.address)
  const { id } = await ticketIn(ask, 20, [4])
  const text = { content: '已更换', pictures: [{ key: 'photo-panel.png', name: 'a.png' }] }
  // A picture needs its `key`; a `uri` alone does not pass the schema.
  expect(await ask(`${PATH}/addLog`, { id, ...text, pictures: [{ uri: '/a.png' }] })).toBe(400)
  await ask(`${PATH}/addLog`, { id, ...text })
  const [own] = (await ask(`${PATH}/detail`, { id })).ticketLogs
  expect(own).toMatchObject({ ...text, userId: ME.userId })

  const executors = [{ userId: 5001 }, { userId: 5002 }]
  // Both users become executors, so the refusal below comes from the log's authorship and not from
  // a missing place on the ticket.
  await ask(`${PATH}/update`, { id, executors })
  const other = await askAs(server.address, 'lin.yue')
  expect(await other(`${PATH}/removeLog`, { id, logId: own.id })).toBe('10022')
  expect(await ask(`${PATH}/removeLog`, { id, logId: own.id })).toBe(true)
})

test('offline work is taken whole, once, and over what a colleague has done', async () => {
  const ask = await askAs(server.address)
  const { id } = await ticketIn(ask, 10, [4])
  const operation = (operationType: number, ticketLog?: object) => ({
    ...ME,
    ticketId: id,
    operationType,
    operationTime: '2026-03-02 10:00:00',
    ticketLog,
  })
  const log = operation(5, { operationType: 1, content: '已更换', pictures: [] })
  const sync = (...operations: object[]) => ask(`${PATH}/syncTicket`, operations)

  // A log is refused while the ticket is to do, so the start behind it is not applied either and
  // the state stays 10.
  expect(await sync(log, operation(1))).toBe('10020')
  expect(await stateOf(ask, id)).toBe(10)

  // The colleague's start moves the ticket to 20. A late start may still replace that state, so
  // the upload goes through. It also shows that the failed upload above did not mark its
  // operations as taken.
  server.colleague({ ticket: id, does: 'start' })
  expect(await sync(operation(1), log, operation(2))).toBe(true)
  // The same three operations again give the same keys, and the first one is already refused.
  expect(await sync(operation(1), log, operation(2))).toBe('10023')
  expect(await ask(`${PATH}/detail`, { id })).toMatchObject({
    ticketState: 30,
    ticketLogs: [{ content: '已更换', createTime: '2026-03-02 10:00:00' }],
  })
  // Once accepted, the ticket is completed, which is not among the states that a late `ignore` may
  // replace.
  server.colleague({ ticket: id, does: 'accept' })
  expect(await sync(operation(6))).toBe('10020')
})

test('a job comes back whole, and is stored as the service writes it', async () => {
  const ask = await askAs(server.address)
  const { id } = await ticketIn(ask, 20, [6])
  const { jobFlow } = (await ask(`${PATH}/detail`, { id })).extensionProperties
  const [first, ...others] = jobFlow.mainItems
  const save = (mainItems: object[]) =>
    ask(`${PATH}/updateTicketJobFlow`, { ticketId: id, ...jobFlow, mainItems })
  // Without its first item the form no longer equals the one held.
  expect(await save(others)).toBe(400)

  // Results are not part of the form comparison, so changing them is allowed; the boolean comes
  // back as the text 'false'.
  const subItems = first.subItems.map((row: object) => ({ ...row, result: false }))
  expect(await save([{ ...first, subItems }, ...others])).toBe(true)
  const saved = (await ask(`${PATH}/detail`, { id })).extensionProperties.jobFlow
  expect(saved.mainItems[0].subItems[0].result).toBe('false')
})

test('a ticket is made, changed and deleted with the right to manage', async () => {
  const ask = await askAs(server.address)
  const nodes = await ask('/bff/zt/rest/common/hierarchyList', { customerId: 2001 })
  const form = {
    ticketType: 4,
    title: '更换熔断器',
    content: '更换后试送电',
    sysClass: '1',
    customerId: 2001,
    startTime: '2026-03-02 09:00:00',
    endTime: '2026-03-02 12:00:00',
    ownerId: '',
    assets: [{ assetId: nodes[9].id }],
    executors: [{ userId: 5001 }],
  }
  const { id, objectId } = await ask(`${PATH}/create`, form)
  // The ticket's object is the site that the chosen asset belongs to, here the node at index 1,
  // and not the asset itself.
  expect(objectId).toBe(String(nodes[1].id))
  // The title was not sent and must survive the change.
  const changed = await ask(`${PATH}/update`, { id, endTime: '2026-03-02 15:00:00' })
  expect(changed).toMatchObject({ title: '更换熔断器', endTime: '2026-03-02 15:00:00' })
  const reader = await askAs(server.address, 'zhao.lei')
  expect(await reader(`${PATH}/delete`, { id })).toBe('8')
  expect(await ask(`${PATH}/delete`, { id })).toBe(true)
  expect(await ask(`${PATH}/detail`, { id })).toBe('10010')
})
