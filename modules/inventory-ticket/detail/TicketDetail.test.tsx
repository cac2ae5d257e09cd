import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { testReply } from '@/app/core/net/testReply'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { inventoryPrivilege } from '@/modules/inventory-ticket/service/inventoryPrivilege'
import { session } from '@/modules/inventory-ticket/service/session'
import { http } from '@/platform/http'
import { TicketDetail } from './TicketDetail'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

const ASSETS = [
  { assetId: '1', assetName: 'Breaker', locationId: 12 },
  { assetId: '2', assetName: 'Meter', extensionProperties: { assetPointCheckState: 3 } },
  {
    assetId: '3',
    assetName: 'Spare',
    extensionProperties: { assetPointCheckState: 4, assetInitData: { name: 'Spare' } },
  },
]
/** By the end of a path, what the service says. */
let answers: Record<string, object>
let sent: { readonly path: string; readonly body: Record<string, unknown> }[]

const ticket = (fields: object) => ({
  ...{ id: '31', title: 'Yearly count', assets: ASSETS, executors: [{ userId: 7 }] },
  extensionProperties: { objectName: 'Hall 2', mode: [{ value: 1 }] },
  ...fields,
})
beforeEach(() => {
  sent = []
  session.change({ host: 'https://cloud.example', userId: 7, userName: 'chen' })
  inventoryPrivilege.setPrivilegeCodes(['10053', '10056'])
  jest.mocked(http).mockImplementation(async ({ url, body }) => {
    const path = url.split('/').at(-1)!
    sent.push({ path, body: JSON.parse(String(body ?? '{}')) })
    const data = path !== 'getDevicesStatusByIds' || []
    return testReply({ code: '0', data, ...answers[path] })
  })
})
const writes = () =>
  sent.map(({ path }) => path).filter(path => !/^(detail|getDevicesStatusByIds)$/.test(path))
const press = (testID: string) => fireEvent.press(screen.getByTestId(testID))

async function open() {
  const ticketChanged = jest.fn()
  renderWithStore(props => <TicketDetail {...props} ticketId="31" ticketChanged={ticketChanged} />)
  await screen.findByText('Yearly count')
  return ticketChanged
}

test('what follows from an approval waits for it, and each failure is told', async () => {
  const refused = { code: '10020', msg: 'It has changed.', data: null }
  answers = { detail: { data: ticket({ ticketState: 30 }) }, accept: refused }
  const ticketChanged = await open()
  const approve = () => {
    press('ticket.approve')
    for (const option of ['addGained', 'scrapOpen', 'scrapLost']) press(`approval.${option}`)
    press('approval.confirm')
  }
  approve()
  expect(await screen.findByText('It has changed.')).toBeVisible()
  press('dialogs.button.0')
  expect([writes(), ticketChanged.mock.calls.length]).toEqual([['accept'], 0])

  sent = []
  answers = {
    detail: answers.detail!,
    updateAssetStatus: { data: false },
    createDevice: { data: [{ currentAssetId: '3', newAssetId: '90' }, { currentAssetId: '4' }] },
  }
  approve()
  await waitFor(() => expect(writes()).toContain('updateAssetId'))
  expect(writes().sort()).toEqual(
    [
      ...['accept', 'changePointCheckState', 'create', 'createDevice', 'setDevicesStatus'],
      ...['updateAssetId', 'updateAssetStatus', 'updateAssetStatus'],
    ].sort(),
  )
  const bodyOf = (wanted: string) => sent.find(({ path }) => path === wanted)!.body
  expect(bodyOf('create').assets).toMatchObject([{ assetId: '1' }, { assetId: '2' }])
  expect(bodyOf('createDevice').initAssets).toEqual([{ id: '3', name: 'Spare' }])
  expect(bodyOf('updateAssetId').params).toEqual([
    { currentAssetId: '3', newAssetId: '90', userId: 7, userName: 'chen' },
  ])
  expect(screen.getByText('Inventory Failure, please check parameters!')).toBeVisible()
  expect(ticketChanged).toHaveBeenCalledTimes(1)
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
