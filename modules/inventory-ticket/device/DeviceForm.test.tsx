import { screen } from '@testing-library/react-native'
import { keptDraft } from '@/app/core/session/keptDrafts'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import type { InventoryTicket } from '@/modules/inventory-ticket/records/records'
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

test.each([
  ['goes once the stocktaking has it', 'M1', ''],
  ['goes also where the service has left a blank out', 'M1 ', ''],
  ['stays with what was changed since', 'M2', 'Meter'],
])('a found device whose saving the app did not survive %s', async (_, number, name) => {
  const photos = [{ key: 'photo-1', name: 'meter.jpg' }]
  const draft = { values: { name: 'Meter', number }, photos, work: '1', sent: [logo] }
  await keptDraft('7', 'found device 31 ').keep(draft)
  renderWithStore(props => <DeviceForm {...props} ticket={TICKET} onSaved={() => {}} />, {
    user: { Id: 7 },
  })
  expect((await screen.findByTestId('device.name')).props.value).toBe(name)
})
