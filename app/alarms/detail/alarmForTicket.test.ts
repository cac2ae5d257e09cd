import type { AlarmRecord } from '@/app/alarms/alarmRecords'
import { alarmForTicket, hasKnownCustomer } from './alarmForTicket'

const NODES = [
  { id: 3, name: 'Mill', templateId: 2 },
  { id: 31, parentId: 3, name: 'Fan 1', templateId: 5 },
]
const SITE = { locationId: '3', locationName: 'Mill' }

test.each<[string, Partial<AlarmRecord>, readonly unknown[]]>([
  ['its device', { ...SITE, hierarchyId: 31, hierarchyName: 'Fan' }, [31, 'Fan', 5]],
  ['a device without a name', { ...SITE, hierarchyId: 31, hierarchyName: null }, [31, 'Fan 1', 5]],
  ['its site, without a device', { ...SITE, hierarchyId: null }, ['3', 'Mill', 2]],
])('the work order for an alarm is about %s', (_, fields, asset) => {
  const { hierarchyId, hierarchyName, hierarchyType } = alarmForTicket({ id: 7, ...fields }, NODES)
  expect([hierarchyId, hierarchyName, hierarchyType]).toEqual(asset)
})

test.each<[string, Partial<AlarmRecord>, boolean]>([
  ['another customer by name', { locationId: 99, customerId: 2002 }, true],
  ['a site of the tree', SITE, true],
  ['a site that nobody knows', { locationId: 99 }, false],
  ['nothing', {}, false],
])('whose alarm it is, is told by %s', (_, fields, isKnown) => {
  expect(hasKnownCustomer({ id: 7, ...fields }, NODES)).toBe(isKnown)
})
