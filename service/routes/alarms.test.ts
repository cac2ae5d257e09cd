/*
 * Drives the alarm routes over HTTP against a server started on port 0. The first test follows one
 * alarm from raising to resolving by way of the count, the list and the details, so its steps
 * build on each other. The second goes from listed alarms to their tickets. Both share one server,
 * which is reset after each test.
 */
import { startServer, type Server } from '../server'
import { askAs } from '../testClient'

let server: Server
beforeAll(async () => {
  server = await startServer({ port: 0, isTest: true })
})
afterEach(() => server.reset())
afterAll(() => server.close())

const PATH = '/bff/zt/rest'
const OPERATION = { customerId: 2001, businessType: 2, pageIndex: 1, pageSize: 20 }

test('an alarm comes, is counted and resolved once, and another one passes', async () => {
  const ask = await askAs(server.address)
  const count = () => ask(`${PATH}/alarmCount`, { customerId: 2001, alarmType: '2' })
  const before = await count()
  const id = server.raiseAlarm(2001)
  expect(await count()).toBe(before + 1)

  const { list } = await ask(`${PATH}/getAlarmList`, { ...OPERATION, businessStatus: 1 })
  expect(list[0]).toMatchObject({ id, level: 3, locationName: expect.stringContaining('厂房') })
  const resolve = () =>
    ask(`${PATH}/resolveAlarm`, { alarmId: id, uniqueid: list[0].uniqueId, reset_time: 1 })
  // The first call closes the alarm and the second meets it closed, so the order of the two
  // results matters.
  expect([await resolve(), await resolve()]).toEqual([true, '20601'])
  expect(await ask(`${PATH}/getAlarmInfo`, { id })).toMatchObject({
    resetType: 1,
    updateUser: '陈杰',
  })

  server.passAlarm(2001)
  // Resolving took back the raised alarm, so the count was at before again. One less means that
  // passAlarm closed an alarm that was open from the start.
  expect(await count()).toBe(before - 1)
})

test('a ticket names the alarm that it was made for', async () => {
  const ask = await askAs(server.address)
  const { list } = await ask(`${PATH}/getAlarmList`, { ...OPERATION, businessStatus: 1 })
  const owners = list.map(({ businessKey }: { businessKey: string }) => ({
    ownerType: 2,
    ownerId: businessKey,
  }))
  const linked = await ask(`${PATH}/ticket/pageList`, { owners, pageNo: 1, pageSize: 9999 })
  expect(linked.list.length).toBeGreaterThan(0)
  expect(owners).toContainEqual({ ownerType: 2, ownerId: linked.list[0].ownerId })
})
