import { connect } from '@/app/core/testing/connect'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { testReply } from '@/app/core/net/testReply'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { abnormalPrivilege } from '@/modules/abnormal-ticket/service/abnormalPrivilege'
import { session } from '@/modules/abnormal-ticket/service/session'
import { http } from '@/platform/http'
import { TicketDetail } from './TicketDetail'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

const JOB = {
  id: 71,
  unknown: 'kept',
  mainItems: [
    { id: 711, name: 'Hall', subItems: [{ name: 'U', valueType: 2, maxValue: 410 }] },
    { id: 712, name: 'Roof', subItems: [{ name: 'I', valueType: 2 }] },
  ],
}
let ticket: Record<string, unknown>
/** By path, what the service says instead of yes. */
let refusals: Record<string, string>

beforeAll(connect)
beforeEach(() => {
  ticket = { id: '900719925474099312', title: 'Round', executors: [{ userId: 7 }] }
  refusals = {}
  session.change({ host: 'https://cloud.example/', userId: 7, userName: 'chen' })
  abnormalPrivilege.setPrivilegeCodes(['10052'])
  jest.mocked(http).mockClear()
  jest.mocked(http).mockImplementation(async ({ url }) => {
    const path = url.split('/ticket/')[1]!
    const msg = refusals[path]
    return testReply(msg ? { code: '10020', msg } : { code: '0', data: ticket })
  })
})
const sentTo = (path: string) =>
  jest
    .mocked(http)
    .mock.calls.filter(([{ url }]) => url.endsWith(`/ticket/${path}`))
    .map(([{ body }]) => JSON.parse(String(body)))

const open = async () => {
  renderWithStore(props => <TicketDetail {...props} ticketId="900719925474099312" />)
  await screen.findByText('Round')
}
const press = (testID: string) => fireEvent.press(screen.getByTestId(testID))
const refresh = () =>
  act(async () => screen.getByTestId('ticket.page').props.refreshControl.props.onRefresh())

test('a step is taken once; a refusal says why, and changes nothing', async () => {
  Object.assign(ticket, { ticketType: 4, ticketState: 10 })
  refusals.start = 'It has been started.'
  await open()
  press('ticket.start')
  press('ticket.start')
  expect(await screen.findByText('It has been started.')).toBeVisible()
  press('dialogs.button.0')
  expect(sentTo('start')).toHaveLength(1)

  refusals = {}
  ticket = { ...ticket, ticketState: 20 }
  press('ticket.start')
  expect(await screen.findByText('Add Work Log')).toBeVisible()
  expect(sentTo('start')).toHaveLength(2)
})

test('what is filled in outlasts a reload and a refusal, and reaches the service whole', async () => {
  Object.assign(ticket, { ticketType: 6, ticketState: 20, extensionProperties: { jobFlow: JOB } })
  await open()
  press('job.unfold')
  fireEvent.changeText(screen.getByLabelText('U'), '420')

  // A colleague does the other part of the round meanwhile.
  const [hall, roof] = JOB.mainItems
  const done = { ...roof!, subItems: [{ ...roof!.subItems[0], result: '7' }] }
  const jobFlow = { ...JOB, mainItems: [hall, done] }
  ticket = { ...ticket, title: 'Evening round', extensionProperties: { jobFlow } }
  await refresh()
  await screen.findByText('Evening round')
  expect(screen.getByLabelText('U').props.value).toBe('420')

  refusals.updateTicketJobFlow = 'Not now.'
  press('ticket.submit')
  expect(await screen.findByText('Not now.')).toBeVisible()
  press('dialogs.button.0')
  expect(sentTo('submit')).toEqual([])

  refusals = {}
  press('ticket.submit')
  await waitFor(() => expect(sentTo('submit')).toHaveLength(1))
  const subItems = [{ ...hall!.subItems[0], result: '420', exception: true }]
  expect(sentTo('updateTicketJobFlow').at(-1)).toMatchObject({
    ...JOB,
    ticketId: '900719925474099312',
    mainItems: [{ ...hall, subItems, exception: true }, { subItems: [{ result: '7' }] }],
  })
})

async function saveWithGaps() {
  press('ticket.save')
  press('dialogs.button.1')
}
test.each([
  ['shows as handed in before it is sent back', [30, 40], refresh],
  ['has been sent back as well', [40], refresh],
  ['has been sent back when they are saved', [40], saveWithGaps],
])('others hand the inspection in without what was entered: it %s', async (_, states, hear) => {
  Object.assign(ticket, { ticketType: 6, ticketState: 20, extensionProperties: { jobFlow: JOB } })
  await open()
  press('job.unfold')
  const entered = () => screen.getByLabelText('U').props.value
  fireEvent.changeText(screen.getByLabelText('U'), '400')
  const [hall, roof] = JOB.mainItems
  const theirs = { ...hall!, subItems: [{ ...hall!.subItems[0], result: '390' }] }
  const extensionProperties = { jobFlow: { ...JOB, mainItems: [theirs, roof] } }
  for (const ticketState of states) {
    ticket = { ...ticket, ticketState, extensionProperties }
    await hear()
  }
  expect(await screen.findByText(/what you had not saved/)).toBeVisible()
  press('dialogs.button.0')
  expect([entered(), sentTo('updateTicketJobFlow')]).toEqual(['390', []])
})

test('readings wait while others have handed the inspection in, and count when it is sent back', async () => {
  Object.assign(ticket, { ticketType: 6, ticketState: 20, extensionProperties: { jobFlow: JOB } })
  await open()
  press('job.unfold')
  fireEvent.changeText(screen.getByLabelText('U'), '400')
  ticket = { ...ticket, ticketState: 30 }
  await saveWithGaps()
  expect(await screen.findByText(/what you had not saved/)).toBeVisible()
  press('dialogs.button.0')
  expect(screen.queryByLabelText('U')).toBeNull()

  ticket = { ...ticket, ticketState: 40 }
  await refresh()
  expect(screen.getByLabelText('U').props.value).toBe('400')
  await saveWithGaps()
  const saved = { mainItems: [{ subItems: [{ result: '400' }] }, {}] }
  await waitFor(() => expect(sentTo('updateTicketJobFlow')).toMatchObject([saved]))
})

test('a submission whose answer got lost counts, and is not offered again', async () => {
  Object.assign(ticket, { ticketType: 6, ticketState: 20, extensionProperties: { jobFlow: null } })
  await open()
  const answer = jest.mocked(http).getMockImplementation()!
  jest.mocked(http).mockImplementation(async request => {
    if (!request.url.endsWith('/ticket/submit')) return answer(request)
    ticket = { ...ticket, ticketState: 30 }
    throw new Error('Network request failed')
  })
  press('ticket.submit')
  expect(await screen.findByText('Submitted Successfully')).toBeVisible()
  expect(screen.queryByTestId('ticket.submit')).toBeNull()
  expect(sentTo('submit')).toHaveLength(1)
})
