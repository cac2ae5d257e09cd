/*
 * Runs the scanner's callback against a mocked navigation, and checks which codes open a device
 * and which raise an alert.
 */
import { act } from '@testing-library/react-native'
import { answerAlert, openAlerts } from '@/app/ui/dialogs/modalAlert'
import { testNavigation } from '@/app/ui/scene/testScene'
import { openLedgerScan } from './openLedgerScan'

jest.useFakeTimers()

/**
 * Vault has no privilege, so its code is refused although the node exists.
 */
const NODES = [
  { id: 1, parentId: 0, name: 'Mill', privilege: true },
  { id: 12, parentId: 1, name: 'Breaker', privilege: true, templateType: '设备' },
  { id: 13, parentId: 1, name: 'Vault' },
]

test('a code opens its device; any other is refused once, until the user has read why', () => {
  const navigation = testNavigation()
  openLedgerScan(navigation, () => NODES)
  const { scanResult } = navigation.push.mock.calls[0][1].passProps
  const scan = (code: string) =>
    act(() => {
      scanResult(code)
      jest.runAllTimers()
    })
  // The first push is the scanner itself; later ones are opened devices.
  const opened = () => navigation.push.mock.calls.slice(1).map(([, { passProps }]) => passProps)

  for (const code of ['{"DeviceId":"12"}', '{"DeviceId":13}', '{}', '12', 'https://a.example']) {
    scan(code)
    // A valid code, yet ignored while the alert is open: still one alert, and nothing opened.
    scan('{"DeviceId":12}')
    expect(openAlerts.get()).toHaveLength(1)
    // Pressing the button ends the refusal, so the next code counts again.
    act(() => answerAlert(openAlerts.get()[0]!.id, 0))
  }
  expect(opened()).toEqual([])

  scan('{"DeviceId":12}')
  expect(opened()).toMatchObject([{ id: 12, name: 'Breaker', location: 'Mill', isFromScan: true }])
})
