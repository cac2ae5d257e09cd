/*
 * Drives the work order and logbook routes over a running server, as several logged-in users. One
 * server serves all the tests and is reset after each of them. The tests look up a ticket in a
 * list instead of fixing its id, then follow its status and fields through the replies. A refusal
 * reaches them as the bare code, and a body that fails its schema as the number 400, which is why
 * replies are compared with such strings and numbers.
 */
import { startServer, type Server } from '../server'
import { askAs, type Ask } from '../testClient'

let server: Server
beforeAll(async () => {
  // Port 0 lets the system pick a free port, so the address is known only after the start.
  server = await startServer({ port: 0, isTest: true })
})
afterEach(() => server.reset())
afterAll(() => server.close())

const TICKETS = '/qoxapi/api/tickets'
const LOGBOOK = '/qoxapi/api/LogBookTickets'

const loggedIn = (name?: string) => askAs(server.address, name)

/**
 * Type 1 without a SearchDate asks for today's orders, and only the first 50 are looked through.
 * With no match the result is undefined, and the caller's destructuring fails the test at once.
 */
async function orderNamed(ask: Ask, title: string, TicketTaskType = 1) {
  const { Items } = await ask(`${TICKETS}/searchbydate`, { TicketTaskType, ItemsPerPage: 50 })
  return Items.find(({ Title }: { Title: string }) => Title.includes(title))
}

test('a work order goes its way, and comes back once', async () => {
  const ask = await loggedIn()
  const { Id, Status } = await orderNamed(ask, '季度保养')
  // The elements are awaited one after another, so each request meets the status left by the one
  // before.
  const steps = [
    await ask(`${TICKETS}/StartWithLocation`, { TicketId: Id }),
    await ask(`${TICKETS}/auth/${Id}`, { ticketId: Id }),
    await ask(`${TICKETS}/dismiss`, { TicketId: Id, RejectReason: '请补充照片' }),
    await ask(`${TICKETS}/auth/${Id}`, { ticketId: Id }),
    await ask(`${TICKETS}/close`, { id: Id, content: '同意' }),
  ]
  // Read in order: not started 1, begun 2, submitted 4, sent back 9, submitted again 4, closed 3.
  expect([Status, ...steps.map(step => step.Status)]).toEqual([1, 2, 4, 9, 4, 3])

  const byHexId = await ask(`${TICKETS}/hex/${Id.toString(16)}`)
  expect(byHexId).toMatchObject({
    Id,
    ChiefOperatorConductResult: '同意',
    RejectReason: '请补充照片',
  })
  // Each of the five steps pushes one entry, and reading the order adds none.
  expect(byHexId.Process).toHaveLength(5)
  // The order is closed by now, but begin tests for "not started" first, so the code is the one
  // for already begun.
  expect(await ask(`${TICKETS}/StartWithLocation`, { TicketId: Id })).toBe('050001251405')
})

test('a deleted log leaves its number to no other', async () => {
  const ask = await loggedIn()
  const { Id: TicketId } = await orderNamed(ask, '日巡检')
  const write = () => ask(`${TICKETS}/ticketlogs/create`, { TicketId, Content: '正常' })
  // Deleting the newest log is the telling case: a number taken from the highest one left would be
  // given out again.
  const { Id } = await write()
  await ask(`${TICKETS}/ticketlogs/delete/${Id}`, { ticketId: TicketId, ticketLogId: Id })
  expect((await write()).Id).toBeGreaterThan(Id)
})

test('what was done without a connection is taken whole or not at all', async () => {
  const ask = await loggedIn()
  const { Id, InspectionContent } = await orderNamed(ask, '日巡检')
  const item = InspectionContent[0].MainItems[3]
  const filled = {
    ...item,
    SubItems: item.SubItems.map((row: object) => ({ ...row, Result: false })),
  }
  const time = '2026-03-02 10:00:00'
  const save = {
    OperationType: 3,
    Payload: {
      UpdateDateTime: time,
      TicketExecutionResult: JSON.stringify([filled]),
      Summary: '好',
    },
  }
  const submit = { OperationType: 2, Payload: { AuthDateTime: time } }

  // The first submit moves the order to 4, where work is no longer under way, so the second is
  // refused with the code for a wrong status.
  expect(await ask(`${TICKETS}/submit/${Id}`, [save, submit, submit])).toBe('050001251410')
  // Neither the save nor the first submit may leave a trace, though both were acceptable by
  // themselves.
  expect(await ask(`${TICKETS}/${Id}`)).toMatchObject({ Status: 2, Summary: '' })
  expect(await ask(`${TICKETS}/submit/${Id}`, [save, null])).toBe(400)

  await ask(`${TICKETS}/submit/${Id}`, [save, submit])
  const taken = await ask(`${TICKETS}/${Id}`)
  // The end time is the one reported in the payload, not the moment of the upload.
  expect(taken).toMatchObject({ Status: 4, Summary: '好', ActualEndTime: time })
  expect(taken.InspectionContent[0].MainItems[3]).toEqual(filled)
  expect(JSON.parse(taken.Content)).toEqual(taken.InspectionContent)
})

test('a planned work order is made and dispatched to somebody else, but not deleted', async () => {
  const ask = await loggedIn()
  const [building] = await ask('/qoxapi/api/building/myBuildings', {})
  const nodes = await ask('/bff/zt/rest/ticket/getChildrenByHierarchyId', { id: building.Id })
  const [me, colleague] = await ask(
    `/bff/zt/rest/ticket/edit/spotExecutors?hierarchyIds=${nodes[0].id}`,
  )
  const period = { startTime: '2026-03-02 09:00:00', endTime: '2026-03-02 12:00:00' }
  const made = await ask('/bff/zt/rest/ticket/create', {
    ...period,
    ticketType: 1,
    title: '更换熔断器',
    content: '更换后试送电',
    sysClass: '6',
    customerId: 2001,
    assets: [{ assetId: nodes[0].id }],
    executors: [me],
  })
  expect(made).toMatchObject({ Title: '更换熔断器', Status: 1, BuildingNames: [building.Name] })

  // A body with Id and Executors dispatches an existing order on the same path, instead of making
  // another.
  const sent = { Id: made.Id, StartTime: made.StartTime, EndTime: made.EndTime, Assets: [] }
  const Executors = [{ UserId: colleague.userId }]
  await ask('/bff/zt/rest/ticket/create', { ...sent, Executors })
  expect(await ask(`${TICKETS}/StartWithLocation`, { TicketId: made.Id })).toBe('050001251409')
  // Type 1 is the planned type, which remove refuses.
  expect(await ask('/bff/zt/rest/ticket/delete', { id: made.Id })).toBe('050001251402')

  const { Id } = await orderNamed(ask, '指示灯')
  expect(await ask('/bff/zt/rest/ticket/delete', { id: Id })).toBe(true)
  expect(await ask(`${TICKETS}/${Id}`)).toBe('050001251500')
})

test('others see and change only what they have a right to', async () => {
  const { Id } = await orderNamed(await loggedIn(), '季度保养')
  expect(await (await loggedIn('he.ting'))(`${TICKETS}/${Id}`)).toBe('050001251009')

  const reader = await loggedIn('zhao.lei')
  const { Items } = await reader(`${TICKETS}/searchbydate`, { TicketTaskType: 1 })
  expect(
    new Set(Items.flatMap((order: { BuildingNames: string[] }) => order.BuildingNames)),
  ).toEqual(new Set(['一号厂房', 'A座', '一号机房楼']))
  const [own] = Items
  // This user can see the order but lacks the right to execute, which is checked before the list
  // of executors.
  expect(await reader(`${TICKETS}/StartWithLocation`, { TicketId: own.Id })).toBe('040001307022')
})

test('a logbook ticket is submitted when every task is filled or ignored', async () => {
  const ask = await loggedIn()
  // The Swedish locale writes a date as YYYY-MM-DD, here in local time.
  const today = new Date().toLocaleDateString('sv')
  const { Items } = await ask(`${LOGBOOK}/GetTicketsByDate`, { SearchDate: today })
  const { Id, Content } = Items.find(({ Status }: { Status: number }) => Status === 1)
  expect(await ask(`${LOGBOOK}/SubmitTicket/${Id}`, { ticketId: Id })).toBe('050001256011')

  // Status 2 without content merely begins the ticket, which the content update further down
  // depends on.
  const upload = await ask(`${LOGBOOK}/UploadOfflineTicket`, [{ ticketId: Id, status: 2 }])
  expect(upload).toEqual([{ IsSuccess: true, Code: '0' }])
  expect(await ask(`${LOGBOOK}/ValidateTicket/${Id}`, { ticketId: Id })).toHaveLength(9)

  const ignored = Object.entries(Content).map(([kind, task]) => [
    kind,
    { ...(task as object), IsIgnored: true },
  ])
  await ask(`${LOGBOOK}/UpdateTicketContent/${Id}`, { content: Object.fromEntries(ignored) })
  expect(await ask(`${LOGBOOK}/ValidateTicket/${Id}`, { ticketId: Id })).toEqual([])
  // Submitted is 3 for a logbook ticket, but 4 for a work order.
  expect(await ask(`${LOGBOOK}/SubmitTicket/${Id}`, { ticketId: Id })).toMatchObject({ Status: 3 })
})
