/*
 * Checks who may change a field log, and that the device's own record agrees with the list of
 * logs. The test takes one log of the user and one of somebody else from the list, tries to change
 * both, then deletes the first.
 */
import { startServer, type Server } from '../../server'
import { askAs } from '../../testClient'

let server: Server
beforeAll(async () => {
  server = await startServer({ port: 0, isTest: true })
})
afterAll(() => server.close())

test('a field log is changed by its author alone, and its node counts it', async () => {
  const ask = await askAs(server.address)
  const { AlarmHierarchy: device } = await ask('/bff/zt/rest/getAlarmInfo', { id: '20019005' })
  const list = () => ask(`/qoxapi/api/hierarchy/${device.Id}/scenelogs`)
  const [own, others] = await list()
  const change = (Id: number) =>
    ask('/qoxapi/api/scenelogs/update', { ...own, Id, Content: 'Fixed' })
  expect(await change(others.Id)).toBe('040001307022')
  expect(await change(own.Id)).toMatchObject({ Id: own.Id, Content: 'Fixed' })

  await ask(`/qoxapi/api/scenelogs/delete/${own.Id}`, { logId: own.Id })
  const { SceneLogs } = await ask(`/qoxapi/api/device/${device.Id}`, { deviceId: device.Id })
  expect(SceneLogs).toEqual(await list())
  // Three are left after one was deleted, so the device starts with four.
  expect(SceneLogs).toHaveLength(3)
})
