import dayjs from 'dayjs'
import { connect } from '@/app/core/testing/connect'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { testReply } from '@/app/core/net/testReply'
import { onAppEvent } from '@/app/core/common/appEvents'
import { openAlerts } from '@/app/ui/dialogs/modalAlert'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { finishApprovals } from '@/modules/inventory-ticket/approval/approveTicket'
import { keepApproval } from '@/modules/inventory-ticket/approval/keptApprovals'
import { inventoryPrivilege } from '@/modules/inventory-ticket/service/inventoryPrivilege'
import { session } from '@/modules/inventory-ticket/service/session'
import { http } from '@/platform/http'
import { TicketDetail } from './TicketDetail'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))
jest.mock('@/app/core/net/earlierRun', () => ({
  mayStillArrive: () => false,
  untilAllArrived: () => Promise.resolve(),
}))

const ASSETS = [
  { assetId: '1', assetName: 'Breaker', locationId: 12 },
  { assetId: '2', assetName: 'Meter', extensionProperties: { assetPointCheckState: 3 } },
  {
    assetId: '3',
    assetName: 'Spare',
    extensionProperties: { assetPointCheckState: 4, assetInitData: { name: 'Spare' } },
  },
]
/** By the end of a path, what the service says; null where the answer gets lost. */
let answers: Record<string, object | null>
let sent: { readonly path: string; readonly body: Record<string, unknown> }[]

const ticket = (fields: object) => ({
  id: '31',
  objectId: '12',
  title: 'Yearly count',
  assets: ASSETS,
  executors: [{ userId: 7 }],
  extensionProperties: { objectName: 'Hall 2', mode: [{ value: 1 }] },
  ...fields,
})
const approvedBy = (userId: number) => ({
  data: ticket({
    ticketState: 50,
    ticketOperateLogs: [{ userId, operationType: 33, createTime: '2026-03-02 08:00:00' }],
  }),
})
const REFUSED = { code: '10020', msg: 'It has changed.', data: null }

beforeAll(connect)
beforeEach(() => {
  sent = []
  session.change({ host: 'https://cloud.example', userId: 7, userName: 'chen' })
  inventoryPrivilege.setPrivilegeCodes(['10053', '10056'])
  jest.mocked(http).mockImplementation(async ({ url, body }) => {
    const path = url.split('/').at(-1)!
    sent.push({ path, body: JSON.parse(String(body ?? '{}')) })
    if (answers[path] === null) throw new Error('lost')
    const data = path !== 'getDevicesStatusByIds' || []
    const { status, ...answer } = { status: 200, ...answers[path] }
    return testReply({ code: '0', data, ...answer }, status)
  })
})
const READS = ['detail', 'getDevicesStatusByIds', 'hierarchyListV2', 'pageList']
const writes = () => sent.map(({ path }) => path).filter(path => !READS.includes(path))
const bodyOf = (wanted: string) => sent.find(({ path }) => path === wanted)!.body
const press = (testID: string) => fireEvent.press(screen.getByTestId(testID))

const othersTold = jest.fn()
onAppEvent('dataChanged', othersTold)

async function open() {
  othersTold.mockClear()
  renderWithStore(props => <TicketDetail {...props} ticketId="31" />)
  await screen.findByText('Yearly count')
}
function approve() {
  press('ticket.approve')
  for (const option of ['addGained', 'scrapOpen', 'scrapLost']) press(`approval.${option}`)
  press('approval.confirm')
}

test('what follows from an approval waits for it, and what has failed is tried again', async () => {
  answers = { detail: { data: ticket({ ticketState: 30 }) }, accept: REFUSED }
  await open()
  approve()
  expect(await screen.findByText('It has changed.')).toBeVisible()
  press('dialogs.button.0')
  expect([writes(), othersTold.mock.calls.length]).toEqual([['accept'], 0])
  await waitFor(() => expect(screen.getByTestId('ticket.approve')).toBeEnabled())

  sent = []
  const created = [{ currentAssetId: '3', newAssetId: '90' }, { currentAssetId: '4' }]
  answers = {
    detail: answers.detail!,
    updateAssetStatus: { data: false },
    createDevice: { data: created },
  }
  approve()
  expect(await screen.findByText(/^Retired assets: Inventory Failure.*\(2\)$/)).toBeVisible()
  expect(writes().sort()).toEqual(
    [
      'accept',
      'changePointCheckState',
      'create',
      'createDevice',
      'setDevicesStatus',
      'updateAssetId',
      'updateAssetStatus',
      'updateAssetStatus',
    ].sort(),
  )
  expect(bodyOf('create').assets).toMatchObject([{ assetId: '1' }, { assetId: '2' }])
  expect(bodyOf('createDevice').initAssets).toEqual([{ id: '3', name: 'Spare' }])
  expect(bodyOf('updateAssetId').params).toEqual([
    { currentAssetId: '3', newAssetId: '90', userId: 7, userName: 'chen' },
  ])

  sent = []
  answers = { detail: answers.detail! }
  press('dialogs.button.1')
  await waitFor(() => expect(writes()).toEqual(['updateAssetStatus', 'updateAssetStatus']))
})

test('an approval whose answer gets lost is followed up, and makes nothing twice', async () => {
  answers = { detail: { data: ticket({ ticketState: 30 }) }, accept: null, createDevice: null }
  await open()
  const node = { id: 90, parentId: 12, name: 'Spare' }
  answers = { ...answers, detail: approvedBy(7), hierarchyListV2: { data: [node] } }
  press('ticket.approve')
  press('approval.addGained')
  press('approval.confirm')
  await waitFor(() => expect(writes()).toEqual(['accept', 'createDevice', 'updateAssetId']))
  expect(bodyOf('updateAssetId').params).toMatchObject([{ newAssetId: '90' }])
})

test.each([
  ['this user', 7, ['createDevice', 'updateAssetId']],
  ['somebody else', 8, []],
])('after an end of the app, work goes on that was approved by %s', async (_, userId, steps) => {
  answers = {
    detail: approvedBy(userId),
    createDevice: { data: [] },
    hierarchyListV2: { data: [] },
  }
  const plan = { lostIds: [], scrapped: [], newDevices: [{ id: '3', name: 'Spare' }] }
  await keepApproval({ ticket: { id: '31' }, plan, time: '', done: [] })
  await act(finishApprovals)
  await act(finishApprovals)
  expect(writes()).toEqual(steps)
})

test('work waits for an approval that is still on its way', async () => {
  answers = { detail: { data: ticket({ ticketState: 30 }) }, createDevice: { data: [] } }
  const plan = { lostIds: [], scrapped: [], newDevices: [{ id: '3', name: 'Spare' }] }
  const time = dayjs().format('YYYY-MM-DD HH:mm:ss')
  await keepApproval({ ticket: { id: '31' }, plan, time, done: [] })
  await act(finishApprovals)
  expect(writes()).toEqual([])
  answers = { ...answers, detail: approvedBy(7), hierarchyListV2: { data: [] } }
  await act(finishApprovals)
  expect(writes()).toEqual(['createDevice', 'updateAssetId'])
})

test('work waits while another customer is chosen', async () => {
  answers = { detail: approvedBy(7), createDevice: { data: [] }, hierarchyListV2: { data: [] } }
  const plan = { lostIds: [], scrapped: [], newDevices: [{ id: '3', name: 'Spare' }] }
  session.change({ customerId: 2002 })
  await keepApproval({ ticket: { id: '31' }, customerId: 2001, plan, time: '', done: [] })
  await act(finishApprovals)
  expect(writes()).toEqual([])
  session.change({ customerId: 2001 })
  await act(finishApprovals)
  expect(writes()).toEqual(['createDevice', 'updateAssetId'])
})

test('what an earlier run of the app has made is not made twice, also over an ended session', async () => {
  const node = { id: 90, parentId: 12, name: 'Spare' }
  const scrap = { startTime: '2026-03-02 09:00:00', createUser: 7 }
  answers = {
    detail: approvedBy(7),
    hierarchyListV2: { data: [node] },
    pageList: { data: { list: [scrap] } },
    updateAssetStatus: { status: 401 },
  }
  const plan = { lostIds: [], scrapped: [ASSETS[1]!], newDevices: [{ id: '3', name: 'Spare' }] }
  const ticketPart = { id: '31', objectId: '12' }
  await keepApproval({ ticket: ticketPart, plan, time: scrap.startTime, done: [] })
  await act(finishApprovals)
  expect(writes().sort()).toEqual(['updateAssetId', 'updateAssetStatus'])
  expect(openAlerts.get()).toEqual([])

  // After the login, only what is left goes on.
  sent = []
  answers = { detail: approvedBy(7) }
  await act(finishApprovals)
  expect(writes()).toEqual(['updateAssetStatus'])
})

test('a refused submission says why, and shows what others have done', async () => {
  answers = { detail: { data: ticket({ ticketState: 20 }) }, submit: REFUSED }
  await open()
  answers.detail = { data: ticket({ ticketState: 30 }) }
  press('ticket.submit')
  expect(await screen.findByText('It has changed.')).toBeVisible()
  expect(await screen.findByTestId('ticket.approve')).toBeVisible()
  expect(screen.queryByText('Submit Success')).toBeNull()
  expect(othersTold).not.toHaveBeenCalled()
})

test.each([
  ['an executor, by hand', {}, true],
  ['an executor, only by scan', { extensionProperties: { mode: [{ value: 0 }] } }, false],
  ['somebody else', { executors: [{ userId: 8 }] }, false],
])('devices are checked by %s', async (_, fields, canCheck) => {
  answers = { detail: { data: ticket({ ticketState: 20, ...fields }) } }
  await open()
  expect(screen.getByText('Unchecked(1)')).toBeVisible()
  expect(screen.queryAllByText('Inventory')).toHaveLength(canCheck ? 1 : 0)
})
