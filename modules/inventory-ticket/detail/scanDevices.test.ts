import { openScanner } from '@/app/media/scanner/openScanner'
import { answerAlert, openAlerts } from '@/app/ui/dialogs/modalAlert'
import { testScene } from '@/app/ui/scene/testScene'
import { deviceOfCode, scanDevices } from './scanDevices'

jest.mock('@/app/media/scanner/openScanner')

test.each([
  ['{"DeviceId":4711}', 4711],
  ['{"DeviceId":"47"}', '47'],
  ['{"DeviceId":""}', undefined],
  ['{"PanelId":3}', undefined],
  ['[4711]', undefined],
  ['null', undefined],
  ['https://cloud.example/device/4711', undefined],
])('the code %s', (code, id) => expect(deviceOfCode(code)).toBe(id))

test('devices are scanned one after the other, and no code is a dead end', () => {
  const opened: unknown[] = []
  scanDevices(testScene().navigation, id => id !== 9 && opened.push(id) > 0)
  const { scanResult } = jest.mocked(openScanner).mock.calls[0]![2]
  const see = (DeviceId: number) => scanResult!(JSON.stringify({ DeviceId }))
  const confirm = () => {
    const [alert, ...others] = openAlerts.get()
    expect(others).toEqual([])
    answerAlert(alert!.id, 0)
  }

  scanResult!('a poster')
  see(7)
  expect(opened).toEqual([])
  confirm()
  see(9)
  confirm()
  see(7)
  see(8)
  expect(opened).toEqual([7, 8])
})
