/*
 * Checks the removal, creation and reading of asset nodes through the routes. Alarm details serve
 * as the way to a node: AlarmHierarchy gives the id that the later requests use. The server is not
 * reset between the tests, so a node removed or added in one stays so for the next.
 */
import { startServer, type Server } from '../server'
import { askAs } from '../testClient'

let server: Server
beforeAll(async () => {
  server = await startServer({ port: 0, isTest: true })
})
afterAll(() => server.close())

test('a node goes when it was entered by hand, and nothing stands below it', async () => {
  const ask = await askAs(server.address)
  const remove = (family: string, id: number) => ask(`/qoxapi/api/${family}/delete/${id}`, { id })
  const { AlarmHierarchy: box } = await ask('/bff/zt/rest/getAlarmInfo', { id: '20019004' })
  const { ParentId: floorId } = await ask(`/qoxapi/api/panel/${box.Id}`, { panelId: box.Id })
  const { ParentId: site } = await ask(`/qoxapi/api/room/${floorId}`, { roomId: floorId })
  expect(site).toBeGreaterThan(0)

  // Has to come before the box is removed: the floor is refused because the box still stands below
  // it.
  expect(await remove('room', floorId)).toBe('050001201007')
  expect(await remove('panel', box.Id)).toBe(true)
  expect(await ask(`/qoxapi/api/panel/${box.Id}`, { panelId: box.Id })).toBe('404')
})

test('a new distribution box stands in its floor, under a name that no other has there', async () => {
  const ask = await askAs(server.address)
  const { AlarmHierarchy: floor } = await ask('/bff/zt/rest/getAlarmInfo', { id: '20019002' })
  const box = { Number: 'PX-9', Location: '电梯旁', LocationImages: [], ParentId: floor.Id }
  const create = (Name: string) => ask('/qoxapi/api/Panel/createDistributionBox', { ...box, Name })
  const { Id } = await create('3AL9 应急照明箱')
  // The same floor and the same name again, so the second box is refused.
  expect(await create('3AL9 应急照明箱')).toBe('050001201005')
  // A blank name fails the pattern of the body schema, which gives status 400 and not a code of
  // the service.
  expect(await create(' ')).toBe(400)

  const tree = { buildingId: floor.Id, isFromScan: true }
  const { Children } = await ask(`/qoxapi/api/building/${floor.Id}/tree`, tree)
  // New nodes are appended to the list, so the box is the last child.
  expect(Children.at(-1)).toMatchObject({ Id, Name: '3AL9 应急照明箱', SubType: 70 })
  expect(await ask(`/qoxapi/api/panel/${Id}`, { panelId: Id })).toMatchObject(box)
})

test('a reader sees the nodes of the own site alone, and changes none', async () => {
  const ask = await askAs(server.address, 'zhao.lei')
  const { AlarmHierarchy: own } = await ask('/bff/zt/rest/getAlarmInfo', { id: '20019002' })
  // The user may see this node but lacks the right to change it. The request further down gets the
  // same code for merely reading a node of another site.
  expect(await ask(`/qoxapi/api/room/delete/${own.Id}`, { id: own.Id })).toBe('040001307022')
  const { AlarmHierarchy: others } = await ask('/bff/zt/rest/getAlarmInfo', { id: '20019001' })
  expect(await ask(`/qoxapi/api/room/${others.Id}`, { roomId: others.Id })).toBe('040001307022')
})
