import { act, fireEvent, screen } from '@testing-library/react-native'
import { testReply } from '@/app/core/net/testReply'
import { keptDraft } from '@/app/core/session/keptDrafts'
import { connect } from '@/app/core/testing/connect'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import type { InventoryTicket } from '@/modules/inventory-ticket/records/records'
import { session } from '@/modules/inventory-ticket/service/session'
import { http } from '@/platform/http'
import { DeviceForm } from './DeviceForm'

jest.mock('@/platform/http', () => ({ http: jest.fn(() => new Promise(() => {})) }))

const logo = JSON.stringify([{ key: 'photo-1', name: 'meter.jpg' }])
const TICKET = {
  id: '31',
  extensionProperties: { objectName: 'Hall 2' },
  assets: [
    {
      assetId: '9',
      assetName: 'Meter',
      locationName: 'Hall 2',
      extensionProperties: { assetCode: 'M1', assetLogo: logo },
    },
  ],
} as InventoryTicket

/** What the phone keeps of a device that was sent, with the number that was entered last. */
async function openDraft(number: string, onSaved = () => {}, kind = {}) {
  const photos = [{ key: 'photo-1', name: 'meter.jpg' }]
  const draft = { values: { name: 'Meter', number, ...kind }, photos, work: '1', sent: [logo] }
  await keptDraft('7', 'found device 31 ').keep(draft)
  renderWithStore(props => <DeviceForm {...props} ticket={TICKET} onSaved={onSaved} />, {
    user: { Id: 7 },
  })
  return screen.findByTestId('device.name')
}

test.each([
  ['goes once the stocktaking has it', 'M1', ''],
  ['goes also where the service has left a blank out', 'M1 ', ''],
  ['stays with what was changed since', 'M2', 'Meter'],
])('a found device whose saving the app did not survive %s', async (_, number, name) => {
  expect((await openDraft(number)).props.value).toBe(name)
})

test('the stocktaking loads anew when a device is given up that it may have', async () => {
  const reload = jest.fn()
  await openDraft('M2', reload)
  fireEvent.press(screen.getByTestId('toolbar.nav'))
  fireEvent.press(screen.getByText('Leave'))
  expect(reload).toHaveBeenCalledTimes(1)
})

test('on a slow line, a device can be saved although its template was lost at first', async () => {
  jest.useFakeTimers()
  connect()
  session.change({ host: 'https://cloud.example' })
  const Data = { datas: [{ id: 5, name: '设备' }], groups: [{ fields: [] }] }
  let isLost = true
  jest.mocked(http).mockImplementation(async ({ url }) => {
    if (!url.includes('/vyra/')) return testReply({ code: '0', data: TICKET })
    if (isLost) throw new Error('lost')
    await new Promise(resolve => setTimeout(resolve, 15_000))
    return testReply({ Code: '0', Data })
  })
  const onSaved = jest.fn()
  await openDraft('M2', onSaved, { deviceClass: 'Meter', type: 'Meter', needsModel: false })
  isLost = false
  const save = async (seconds: number) => {
    fireEvent.press(screen.getByTestId('device.save'))
    await act(() => jest.advanceTimersByTimeAsync(1000 * seconds))
  }
  await save(31)
  expect(onSaved).not.toHaveBeenCalled()
  await save(1)
  expect(onSaved).toHaveBeenCalledTimes(1)
})
