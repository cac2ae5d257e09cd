import {
  createTicket,
  getUsersFromAssets,
  loadCreateTicketData,
  loadExecutors,
  resetCreateTicket,
  ticketCreateConditionChange,
  updateTicketAttachment,
  updateUserSelectInfo,
} from '@/app/tickets/data/actions/formActions'
import type { AttachmentChange, FormStart } from '@/app/tickets/data/actions/formActions'
import type { AlarmOfTicket } from '@/app/tickets/data/formRecords'
import { testRun } from './testRun'
import { ticketCreateSlice } from './ticketCreateSlice'
import type { TicketForm } from './ticketForm'

const NOW = new Date(2026, 2, 5, 10, 20)
beforeEach(() => jest.useFakeTimers({ now: NOW }))
afterEach(() => jest.useRealTimers())

const customer = { Id: 7 }
const alarm: AlarmOfTicket = {
  name: 'Ua',
  typeName: '过压',
  alarmTime: new Date(2026, 2, 4, 8, 3, 9).getTime() / 1000,
  level: 2,
  actualValue: 251.5,
  thresholdValue: 240,
  hierarchyId: 31,
  hierarchyName: '1# 变压器',
  hierarchyType: 12,
  locationId: 3,
  locationType: 2,
  locationName: '',
}
const executor = { Id: 5, userId: 5, userName: '李工', RealName: '李工' }

test.each<[string, FormStart, Partial<TicketForm>]>([
  [
    'a plain work order starts now',
    { type: 'createNormalTicket', value: { customer } },
    {
      CustomerId: 7,
      TicketType: 4,
      StartTime: '2026-03-05 10:20',
      selectAssets: [],
      selectUsers: [],
      attachments: [],
    },
  ],
  [
    'an alarm brings its title, its story and its device',
    { type: 'createAlarmTicket', value: { customer, alarm } },
    {
      TicketType: 2,
      Title: 'Ua过压',
      Content: [
        '时间:2026年3月4日 08:03:09',
        '级别:中级',
        '类别:过压',
        '点位:Ua',
        '实际值:251.5',
        '设定值:240',
        '位置:-',
      ].join('\n'),
      selectAssets: [
        {
          assetId: 31,
          assetName: '1# 变压器',
          assetType: 12,
          locationId: 3,
          locationType: 2,
          locationName: '',
        },
      ],
      alarm,
    },
  ],
  [
    'a plan brings its day and its assets',
    {
      type: 'createPlanTicket',
      value: {
        customer,
        plan: {
          Content: '季度保养',
          AssetMaintains: [
            { HierarchyId: 9, HierarchyName: 'B' },
            { HierarchyId: 8, HierarchyName: 'A' },
          ],
        },
        startTime: '2026-04-01 09:00:00',
      },
    },
    {
      TicketType: 1,
      Content: '季度保养',
      StartTime: '2026-04-01',
      EndTime: '2026-04-01',
      Assets: [
        { Id: 9, Name: 'B' },
        { Id: 8, Name: 'A' },
      ],
    },
  ],
  [
    'an edit shows what the work order holds',
    {
      type: 'editNormalTicket',
      value: {
        customer: { CustomerId: 7 },
        ticket: {
          id: 41,
          ticketType: 4,
          title: '巡视',
          content: '看看',
          startTime: '2026-03-06 08:00:00',
          endTime: '2026-03-06 10:00:00',
          sysClass: 6,
          assets: [{ assetId: 31, assetName: '1# 变压器' }],
          executors: [{ userId: 5, userName: '李工' }],
          extensionProperties: { attachments: [{ key: 'k1.jpg', name: 'a.jpg' }] },
        },
      },
    },
    {
      CustomerId: 7,
      TicketType: 4,
      Title: '巡视',
      EndTime: '2026-03-06 10:00',
      SysClass: 6,
      selectAssets: [{ assetId: 31, assetName: '1# 变压器' }],
      selectUsers: [executor],
      attachments: [{ key: 'k1.jpg', name: 'a.jpg' }],
    },
  ],
  [
    'so does an edit of an older record, which knows no attachments',
    {
      type: 'editNormalTicket',
      value: {
        customer: { CustomerId: 7 },
        ticket: {
          Id: 41,
          TicketType: 4,
          Title: '巡视',
          Content: '看看',
          StartTime: '2026-03-06 08:00:00',
          EndTime: '2026-03-06 10:00:00',
          Assets: [{ HierarchyId: 31, HierarchyName: '1# 变压器', HierarchyType: 5 }],
          Executors: [{ UserId: 5, UserName: '李工', UserRoleName: '巡检班长' }],
        },
      },
    },
    {
      TicketType: 4,
      Title: '巡视',
      Content: '看看',
      StartTime: '2026-03-06 08:00',
      selectAssets: [{ assetId: 31, assetName: '1# 变压器' }],
      Executors: [executor],
      attachments: undefined,
    },
  ],
])('%s', (_, start, expected) => {
  const form = testRun(ticketCreateSlice).send(loadCreateTicketData(start))
  expect(form).toMatchObject({ ...expected, isFetching: false, isPosting: 1 })
  expect([form.allClass['1'], form.allClass['13']]).toEqual([
    'Air Conditioning',
    'Environment Parameters',
  ])
})

test.each([
  ['a start past the end takes the end along', 'StartTime', '2026-03-08 09:00', true, [8, 8]],
  ['in an edit it does not', 'StartTime', '2026-03-08 09:00', false, [8, 7]],
  ['a start before the end leaves it', 'StartTime', '2026-03-06 09:00', true, [6, 7]],
  ['an end before the start takes the start along', 'EndTime', '2026-03-04 09:00', true, [4, 4]],
] as const)('%s', (_, type, value, isCreate, [start, end]) => {
  const { send } = testRun(ticketCreateSlice)
  const change = (field: typeof type, time: string, pushes: boolean) =>
    send(ticketCreateConditionChange({ type: field, value: new Date(time), isCreate: pushes }))
  change('EndTime', '2026-03-07 09:00', false)
  change('StartTime', '2026-03-05 09:00', false)
  const form = change(type, value, isCreate)
  expect([form.StartTime, form.EndTime]).toEqual([
    `2026-03-0${start} 09:00`,
    `2026-03-0${end} 09:00`,
  ])
})

test('an attachment is uploaded at the second try, and goes when it is deleted', () => {
  const { send } = testRun(ticketCreateSlice)
  const update = (change: AttachmentChange) => send(updateTicketAttachment(change)).attachments
  const entry = { key: 'k1.jpg', name: 'a.jpg', uri: 'file:///a.jpg', progress: '0%' }
  const other = { ...entry, key: 'k2.jpg' }
  expect(update({ updateType: 'delete', data: entry })).toBeUndefined()

  update({ updateType: 'add', data: entry })
  update({ updateType: 'add', data: other })
  update({ updateType: 'progress', data: { key: 'k1.jpg', progress: '40%' } })
  expect(update({ updateType: 'error', data: entry })?.[0]).toMatchObject({ error: true })
  const done = { ...entry, done: true, progress: null, error: null }
  expect(update({ updateType: 'complete', data: entry })).toEqual([done, other])
  expect(update({ updateType: 'complete', data: { ...entry, key: 'gone' } })).toEqual([done, other])

  // The screen may still hold the entry as it was before the last progress.
  expect(update({ updateType: 'delete', data: entry })).toEqual([other])
})

test('the form loses executors who cannot work on its assets, by the last answer only', () => {
  const { send, ask, state } = testRun(ticketCreateSlice)
  send(updateUserSelectInfo({ type: 'save', value: [{ userId: 5 }, { userId: 6 }] }))
  const first = ask(getUsersFromAssets({ userIds: [5] }))
  const allowed = ask(loadExecutors([31]))
  const second = ask(getUsersFromAssets({ userIds: [5, 6] }))
  allowed.answer([{ userId: 6 }])
  second.answer([{ userId: '6' }, { userId: 4 }])
  second.answer([{ userId: '6' }, { userId: 4 }])
  first.answer([{ userId: 5 }])
  const left = [{ userId: 6 }]
  expect(state()).toMatchObject({ Executors: left, selectUsers: left, TicketExecutors: left })
})

test('a form stays open when an earlier one is saved late', () => {
  const { send, ask, state } = testRun(ticketCreateSlice)
  const start = loadCreateTicketData({ type: 'createNormalTicket', value: { customer } })
  const save = () => ask(createTicket({ Id: 41, Executors: [], Assets: [] }))
  send(start)
  const earlier = save()
  send(resetCreateTicket())
  send(start)
  expect(earlier.answer(true).isPosting).toBe(1)
  save().fail({ Error: '500' })
  expect(state().isPosting).toBe(3)
  expect(save().answer(true).isPosting).toBe(2)
})

test('a closed form is empty but for the type of its work order', () => {
  const { send, state } = testRun(ticketCreateSlice)
  const empty = state()
  send(loadCreateTicketData({ type: 'createAlarmTicket', value: { customer, alarm } }))
  expect(send(resetCreateTicket())).toEqual({ ...empty, TicketType: 2 })
  expect(send({ type: 'LOGOUT_SUCCESS' })).toEqual(empty)
})
