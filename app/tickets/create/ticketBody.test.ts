import type { EditedTicket, TicketForm } from '@/app/tickets/data/formRecords'
import { bodyOf } from './ticketBody'

const FORM: TicketForm = {
  customerId: 7,
  ticketType: 4,
  title: 'Fan',
  content: 'It runs hot.',
  startTime: '2026-03-05 22:30',
  sysClass: 1,
  assets: [{ assetId: 31, assetName: 'Fan 1', locationId: 3, locationType: 2 }],
  executors: [{ userId: 5, userName: '李工' }],
  ownerId: '',
}
const HOURS = { text: '2', unit: '1' } as const
const sent = { key: 'k1.jpg', name: 'a.jpg', uri: 'file:///a.jpg', done: true }

test.each<[string, Partial<TicketForm>, string, string]>([
  ['a title of blanks', { title: ' ' }, '2', 'lang_ticket_valid_title'],
  ['no task', { content: '', executors: [] }, '2', 'lang_ticket_valid_content'],
  ['nobody to do it', { executors: [] }, '', 'lang_create_alarm_ticket_select_executor'],
  [
    'a file on its way',
    { attachments: [sent, { ...sent, done: false }] },
    '2',
    'lang_attachment_not_complete',
  ],
  ['no estimate', {}, ' ', 'lang_ticket_valid_use_time'],
  ['half a number', {}, '3 h', 'lang_ticket_valid_use_time_format'],
  ['less than nothing', {}, '-1', 'lang_ticket_valid_use_time_format'],
  ['an end that no calendar has', {}, '99999999', 'lang_ticket_valid_use_time_format'],
  ['no assets', { assets: [] }, '2', 'lang_ticket_valid_select_assets'],
])('is not sent: %s', (_, fields, text, fault) => {
  expect(bodyOf({ ...FORM, ...fields }, { text, unit: '2' })).toEqual({ fault })
})

test('a new work order names its site, its alarm and its files', () => {
  const { body } = bodyOf({ ...FORM, ownerId: 'A-7', attachments: [sent] }, HOURS)
  expect(body).toEqual({
    ticketType: 4,
    ownerType: 4,
    title: 'Fan',
    content: 'It runs hot.',
    startTime: '2026-03-05 22:30:00',
    endTime: '2026-03-06 00:30:00',
    sysClass: '1',
    assets: FORM.assets,
    executors: FORM.executors,
    objectId: 3,
    objectType: 2,
    ownerId: 'A-7',
    customerId: 7,
    extensionProperties: {
      duration: { unit: '1', value: 2 },
      attachments: [{ key: 'k1.jpg', name: 'a.jpg' }],
    },
  })
})

const signInfo = { ticketId: '41', signFilePath: 'k2.jpg', signTime: '', signUserId: 5 }
const edited = (ticketState: number): EditedTicket => ({
  id: '41',
  ticketState,
  extensionProperties: { signInfo, attachments: [sent] },
})

test.each<[string, number, number, readonly string[]]>([
  ['nobody has begun', 4, 10, ['assets', 'content', 'startTime', 'title']],
  ['under way', 4, 20, ['assets', 'content', 'title']],
  ['an alarm’s', 2, 20, ['content', 'title']],
  ['a job', 6, 10, ['startTime']],
])('what an edit may change: %s', (_, ticketType, state, fields) => {
  const form = { ...FORM, ticketType, content: ticketType === 6 ? '' : FORM.content }
  const { body } = bodyOf(form, { text: '0.5', unit: '2' }, edited(state))
  const always = ['endTime', 'executors', 'extensionProperties', 'id']
  expect(Object.keys(body!).sort()).toEqual([...always, ...fields].sort())
  expect(body).toMatchObject({
    endTime: '2026-03-06 10:30:00',
    extensionProperties: { signInfo, duration: { unit: '2', value: 0.5 } },
  })
})
