import type { HierarchyNode } from '@/app/core/session/commonSlice'
import type { TicketForm } from '@/app/tickets/data/formRecords'
import { startOfForm } from './formStart'
import { ticketOfOlder } from './olderTicket'
import type { TicketSubject } from './ticketSubject'

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 2, 5, 10, 20) }))
afterEach(() => jest.useRealTimers())

const NODES: readonly HierarchyNode[] = [
  { id: 1, name: '园区', templateId: 1 },
  { id: 3, parentId: 1, name: '一号厂房', templateId: 2, labels: ['site'] },
  { id: 30, parentId: 3, name: '配电室', templateId: 3 },
  { id: 31, parentId: 30, name: '1# 变压器', templateId: 5, type: 'sb' },
]
const TRANSFORMER = {
  assetId: 31,
  assetName: '1# 变压器',
  assetType: 5,
  locationId: 3,
  locationType: 2,
  locationName: '一号厂房',
}
const alarm = {
  name: 'Ua',
  typeName: '过压',
  alarmTime: new Date(2026, 2, 4, 8, 3, 9).getTime() / 1000,
  level: 2,
  actualValue: 251.5,
  thresholdValue: 240,
  businessKey: 'A-7',
  hierarchyId: 31,
  hierarchyName: '1# 变压器',
  hierarchyType: 5,
  locationId: 3,
  locationType: 2,
  locationName: '',
}

test.each<[string, TicketSubject, Partial<TicketForm>]>([
  [
    'at a site, everything is open',
    { site: NODES[1]! },
    { customerId: 7, ticketType: 4, startTime: '2026-03-05 10:20' },
  ],
  [
    'an alarm brings its title, its story and its device',
    { alarm: { ...alarm, customerId: 8 } },
    {
      customerId: 8,
      ticketType: 2,
      title: 'Ua过压',
      content: [
        '时间:2026年3月4日 08:03:09',
        '级别:中级',
        '类别:过压',
        '点位:Ua',
        '实际值:251.5',
        '设定值:240',
        '位置:-',
      ].join('\n'),
      assets: [{ ...TRANSFORMER, locationName: '' }],
      ownerId: 'A-7',
    },
  ],
  [
    'a plan brings its day, and assets whose site is looked for',
    {
      plan: {
        Id: 3,
        Content: '季度保养',
        AssetMaintains: [
          { HierarchyId: 31, HierarchyName: '1# 变压器' },
          { HierarchyId: 99, HierarchyName: '拆除' },
        ],
      },
      startTime: '2026-04-01 09:00:00',
    },
    {
      ticketType: 1,
      content: '季度保养',
      startTime: '2026-04-01',
      assets: [TRANSFORMER, { assetId: 99, assetName: '拆除' }],
    },
  ],
  [
    'an edit shows what the work order holds',
    {
      ticket: {
        id: '41',
        ticketType: 4,
        title: '巡视',
        startTime: '2026-03-06 08:00:00',
        assets: [{ assetId: 31, locationId: 4 }],
        executors: [{ userId: 5, userName: '李工' }],
        extensionProperties: { attachments: [{ key: 'k1.jpg', name: 'a.jpg' }] },
      },
    },
    {
      title: '巡视',
      content: '',
      startTime: '2026-03-06 08:00',
      assets: [{ assetId: 31, locationId: 4 }],
      executors: [{ Id: 5, userId: 5, userName: '李工', RealName: '李工' }],
      attachments: [{ key: 'k1.jpg', name: 'a.jpg' }],
    },
  ],
])('%s', (_, subject, form) => {
  expect(startOfForm(subject, 7, NODES)).toMatchObject(form)
})

test('a work order of the older service is edited like one of the newer', () => {
  const ticket = ticketOfOlder({
    Id: 41,
    TicketType: 4,
    Status: 9,
    Title: '巡视',
    StartTime: '2026-03-06 08:00:00',
    Assets: [{ HierarchyId: 31, HierarchyName: '1# 变压器', HierarchyType: 200 }],
    Executors: [{ UserId: 5, UserName: '李工' }],
  })
  expect(ticket).toMatchObject({ id: 41, ticketState: 40 })
  expect(startOfForm({ ticket }, 7, NODES)).toMatchObject({
    title: '巡视',
    assets: [TRANSFORMER],
    executors: [{ userId: 5, userName: '李工' }],
    // An edit without files has to send the empty list.
    attachments: [],
  })
})
