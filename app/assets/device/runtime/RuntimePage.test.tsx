/*
 * Renders the page with a store and requests answered by hand, and follows a smart breaker whose
 * panel can't be loaded at first. Until the panel type is known the rows say so, and a later poll
 * brings the range.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { loadDeviceRuntimeSetting } from '@/app/assets/data/actions/deviceActions'
import type { DeviceDetail } from '@/app/assets/data/slices/deviceRecord'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { requestsByHand } from '@/app/core/testing/requestsByHand'
import { RuntimePage } from './RuntimePage'

jest.mock('@/app/core/net/networkClient', () => ({ defaultFetch: jest.fn() }))

// The clock must be fake before the page starts polling.
beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('no value of a smart breaker looks good before it could be compared', async () => {
  const service = requestsByHand()
  const runtime = { isSmartQRV: true }
  const device = { parent: { Id: 3 }, runtime } as DeviceDetail
  const { answer } = renderWithStore(() => <RuntimePage id={7} device={device} />)
  const AllParameters = [{ Name: '分闸线圈脱扣电流', Value: 1.24, Unit: 'A' }]
  await act(async () => answer(loadDeviceRuntimeSetting(7, runtime), { AllParameters }))
  fireEvent.press(screen.getByText('分闸线圈'))

  // The failure matters: `askAgain` repeats the request for a panel only after one has failed,
  // here once five seconds have passed.
  await service.fail('/panel/3')
  expect(screen.getAllByText('(推荐值尚未加载)')).toHaveLength(2)
  await act(async () => jest.advanceTimersByTime(5000))
  await service.answer('/panel/3', { PanelType: 'KYN中压柜' })
  expect(screen.getByText('(推荐值：0.3A-1A)')).toBeVisible()
})
