import { privilege } from '@/app/core/session/privilege'
import { answerAlert, openAlerts } from '@/app/ui/dialogs/modalAlert'
import { openToasts } from '@/app/ui/dialogs/toast'
import type { SceneRecord } from '@/app/ui/scene/scene'
import { markUnsaved } from '@/app/ui/scene/unsavedWork'
import { offerNotice } from './clipboardNotice'
import { handleOpenURL } from './deepLinks'
import type { Frame } from './frame'
import { onPushOpened } from './noticeRouting'
import { gotoAlarmDetail, gotoTicketDetail } from './openers'
import { takeNotices } from './takeNotices'

jest.mock('@/platform/notifications', () => ({ watchNotifications: () => () => {} }))

let screens: SceneRecord[]
let tabs: string[]

const navigation: Frame['navigation'] = {
  push: (_, scene) => void screens.push(scene),
  replace: () => {},
  pop: () => void screens.pop(),
  popToTop: () => void (screens = []),
  canGoBack: () => screens.length > 0,
  reset: () => {},
}
const frame: Frame = {
  navigation,
  dispatch: jest.fn(),
  selectTab(type, then) {
    tabs.push(type)
    setTimeout(then)
  },
}

let day = 0
beforeEach(() => {
  jest.useFakeTimers({ now: (day += 1) * 86_400_000 })
  screens = []
  tabs = []
  privilege.setPrivilegeCodes({ customer_display: ['10050', '3135', '7101', '7107'] })
})
afterEach(() => jest.useRealTimers())

/** What has been opened, once everything has come to rest. */
function opened() {
  jest.advanceTimersByTime(2000)
  return screens.map(({ id, passProps }) => [id, passProps])
}
const link = (query: string) => () => handleOpenURL(frame, `amperio://open?${query}`)
const push = (data: Record<string, unknown>) => () => onPushOpened(frame, data)

const onPostingCallback = expect.any(Function)
const ticket15 = ['ticket_detail', { ticketId: '15' }]
const alarm9 = ['alarm_detail', { alarmId: '9', onPostingCallback }]

test.each<[string, () => void, string[], unknown[]]>([
  ['a link to a work order', link('type=ticket&id=15'), ['ticket'], [ticket15]],
  ['a link with blanks in it', link('id=1 5&\ntype=ticket'), ['ticket'], [ticket15]],
  ['a link without an id', link('type=job_bill'), [], []],
  ['a link to something else', link('type=weather&id=15'), [], []],
  [
    'a bill',
    push({ PushInfoType: 'job_bill', InfoKey: 8 }),
    ['alarm'],
    [['notify_jobbill', { billId: '8' }]],
  ],
  [
    'another bill',
    push({ PushInfoType: 'command_bill', InfoKey: '8' }),
    ['alarm'],
    [['notify_command_bill', { billId: '8' }]],
  ],
  ['a target without an id', push({ PushInfoType: 'ticket' }), ['ticket'], []],
  ['a new work order', push({ Key: 'Ticket', Value: 15 }), ['ticket'], [ticket15]],
  ['a new alarm', push({ Key: 'Alarm', Value: '9' }), ['alarm'], [alarm9]],
  ['a notice without a target', push({ Key: 'News', Value: '9' }), [], []],
])('%s', (_, arrive, selected, expected) => {
  const ends = [
    takeNotices('alarm', alarmId => gotoAlarmDetail(navigation, { alarmId })),
    takeNotices('ticket', ticketId => gotoTicketDetail(navigation, { ticketId })),
  ]
  screens = [{ id: 'open_before', component: () => null }]
  arrive()
  const found = opened().filter(([id]) => id !== 'open_before')
  expect([tabs, found]).toEqual([selected, expected])
  ends.forEach(end => end())
})

test('a notice closes what is open, but nothing that is unsaved', () => {
  const editor = { id: 'editor', component: () => null }
  screens = [editor]
  const forget = markUnsaved()
  push({ PushInfoType: 'job_bill', InfoKey: 8 })()
  expect(opened().map(([id]) => id)).toEqual(['editor', 'notify_jobbill'])
  forget()
  push({ PushInfoType: 'job_bill', InfoKey: 9 })()
  expect(opened().map(([id]) => id)).toEqual(['notify_jobbill'])
})

test('a second tap within a moment opens nothing more', () => {
  link('type=ticket&id=15')()
  jest.advanceTimersByTime(1000)
  link('type=ticket&id=15')()
  expect(tabs).toEqual(['ticket'])
  jest.advanceTimersByTime(600)
  link('type=ticket&id=15')()
  expect(opened()).toEqual([ticket15])
  expect(tabs).toEqual(['ticket', 'ticket'])
})

test('a link of any length is read at once', () => {
  jest.useRealTimers()
  const start = performance.now()
  link('a'.repeat(80_000))()
  expect(performance.now() - start).toBeLessThan(1000)
})

test.each(['ticket', 'job_bill', 'command_bill'])('whoever may not view a %s is told so', type => {
  privilege.setPrivilegeCodes({ customer_display: ['3135'] })
  openToasts.set([])
  link(`type=${type}&id=15`)()
  expect(opened()).toEqual([])
  expect(openToasts.get().map(toast => toast.text)).toEqual([
    '您没有这一项的查看权限，请联系系统管理员',
  ])
})

test('the copied notice asks first, and opens its alarm', () => {
  offerNotice(frame, { itemType: 'alarm', itemId: '1f', content: '您有报警，请查看!' })
  expect(opened()).toEqual([])
  const [alert] = openAlerts.get()
  expect(alert).toMatchObject({ message: '您有报警，请查看!', isCancelable: false })
  answerAlert(alert!.id, 1)
  const passProps = { alarmId: '1f', fromHex: true, onPostingCallback }
  expect(opened()).toEqual([['alarm_detail', passProps]])
  expect(frame.dispatch).toHaveBeenCalledWith({ type: 'RESET_CLIPBOARD' })
})
