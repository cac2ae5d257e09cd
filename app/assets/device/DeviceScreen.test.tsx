/*
 * Runs the device screen on fake timers and a test store whose requests the tests answer or fail
 * by hand. Covered are the repeated reading of live values, the indicators of a drive, the choice
 * of a tab while another device is loaded, and a refused device. Each test opens device 7 through
 * `open` and moves time and replies on with the helpers it returns.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import {
  loadDashboardData,
  loadDeviceDetail,
  loadDeviceRealtimeData,
} from '@/app/assets/data/actions/deviceActions'
import { TrackingService } from '@/app/core/common/TrackingService'
import { privilege } from '@/app/core/session/privilege'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { goOnline } from '@/app/media/cache/testOnline'
import { DeviceScreen } from './DeviceScreen'

/**
 * Asks for the parameters of `BREAKER` below, in their order; the tests use it to name the request
 * they answer.
 */
const LIVE = loadDeviceRealtimeData({ ParamUniqueIds: ['P1', 'P2'], DeviceId: 7 })
/**
 * Only P1 has a `TagId`. P2 goes without, to show that its row cannot be pressed for a history.
 */
const BREAKER = {
  MonitorParameterGroups: [
    {
      Name: '电流',
      MonitorParameters: [
        { UniqueId: 'P1', TagId: 71, Name: 'Ia', Unit: 'A' },
        { UniqueId: 'P2', Name: 'Ib', Unit: 'A' },
      ],
    },
  ],
}
const tab = (name: string) => fireEvent.press(screen.getByRole('tab', { name }))

beforeAll(goOnline)
beforeEach(() => {
  // Must come before the screen is drawn, so that the timers it starts are the ones the tests
  // move.
  jest.useFakeTimers()
  privilege.setPrivilegeCodes({ customer_display: ['2105', '2177', '10050'] })
})
afterEach(() => jest.useRealTimers())

/**
 * `settle` awaits an asynchronous `act`, which lets the promises behind a reply finish and the
 * screen redraw before the next check. `start` is left to the caller, since a test may want to
 * fail the first request instead.
 */
function open(reply: object) {
  const run = renderWithStore(props => <DeviceScreen {...props} node={{ Id: 7, Name: 'Q1' }} />)
  const settle = async (work: () => void) => act(async () => work())
  const pass = (seconds: number) => settle(() => jest.advanceTimersByTime(1000 * seconds))
  return { ...run, settle, pass, start: () => settle(() => run.answer(loadDeviceDetail(7), reply)) }
}

test('live values come five seconds after the last ones, while the user sees them', async () => {
  const report = jest.spyOn(TrackingService, 'onTrackEvent')
  const beginPage = jest.spyOn(TrackingService, 'onPageBegin')
  const { answer, fail, waiting, settle, pass, start, scene } = open(BREAKER)
  await start()
  // Half a minute without a reply brings no second request: the next one waits for the answer to
  // the last.
  await pass(30)
  expect(waiting()).toEqual([LIVE.url])
  await settle(() => answer(LIVE, [{ Id: 'P1', Val: 31 }]))
  expect(screen.getByText('31A')).toBeVisible()
  // The five seconds count from the reply. After four nothing is asked, and the fifth sends the
  // request that then fails.
  await pass(4)
  expect(waiting()).toEqual([])
  await pass(1)
  // What was read stays, and the page says that it is old.
  await settle(() => fail(LIVE))
  expect(screen.getByText('31A')).toBeVisible()
  expect(screen.getByText('Could not load')).toBeVisible()

  // Ib has no tag and so is no button, while the press on Ia opens the history with tag 71.
  expect(screen.queryByRole('button', { name: /^Ib/ })).toBeNull()
  fireEvent.press(screen.getByText('Ia'))
  expect(scene.navigation.push.mock.calls[0][1].passProps).toMatchObject({ tagId: 71, name: 'Ia' })

  tab('设备信息')
  // The live tab is hidden now, and six intervals pass without a request.
  await pass(30)
  expect(waiting()).toEqual([])

  // The tab that shows by itself is no act of the user, and new values are no new page.
  const acts = report.mock.calls.map(([event, about]) => about?.asset_tab_name ?? event)
  expect(acts).toEqual(['设备信息', 'App_HistoryData', '设备信息'])
  expect(beginPage.mock.calls.filter(([page]) => page === 'data_monitor')).toHaveLength(1)
})

test('a drive is asked for its indicators over the last month, and one may fail', async () => {
  // Set before the screen opens, because the dates of the requests are reckoned from today: 31
  // March gives 1 to 31 March.
  jest.setSystemTime(new Date('2026-03-31T10:00'))
  const { answer, fail, settle, pass, start, waiting } = open({
    Class: '变频与驱动',
    ParameterCanCalculates: [1, 6].map(CalcType => ({ CalcType, DisplayInstrument: true })),
  })
  await start()
  const days = { BeginDate: '2026-03-01', EndDate: '2026-03-31' }
  await settle(() =>
    answer(loadDashboardData({ DeviceId: 7, CalcType: 1, ...days }), { Val: 42.36 }),
  )
  const failLast = () => fail(loadDashboardData({ DeviceId: 7, CalcType: 6, ...days }))
  await settle(failLast)

  // Whoever comes back to the tab has each of them asked once.
  tab('设备信息')
  tab('运行指标')
  await pass(1)
  // Exactly two: coming back asks for both again, the one that had succeeded as well, and neither
  // of them twice.
  expect(waiting()).toHaveLength(2)
  await settle(() =>
    answer(loadDashboardData({ DeviceId: 7, CalcType: 1, ...days }), { Val: 42.36 }),
  )
  await settle(failLast)
  // 42.36 is shown with one decimal. The failed indicator beside it reads as invalid and does not
  // take the good one away.
  expect(screen.getByText(/^42.4/)).toBeVisible()
  expect(screen.getByText('无效值')).toBeVisible()
  await settle(() => fireEvent.press(screen.getByText('Retry')))
  await settle(() => answer(loadDashboardData({ DeviceId: 7, CalcType: 6, ...days }), { Val: 2 }))
  expect(screen.queryByText('无效值')).toBeNull()
})

test('the chosen tab stays while a notice shows another device above', async () => {
  const { answer, ask, settle, start } = open(BREAKER)
  await start()
  tab('设备信息')
  // Device 8 passes through the same store; neither its class nor a reset of the tabs may reach
  // the screen of device 7.
  await settle(() => ask(loadDeviceDetail(8)))
  await settle(() => answer(loadDeviceDetail(8), { Class: '变压器' }))
  expect(screen.getByRole('tab', { name: '设备信息' })).toBeSelected()
  expect(screen.queryByText('变压器')).toBeNull()
})

test('a refused device shows why, and nothing else', async () => {
  const { fail, settle } = open({})
  // The code in the reply decides the text: this one is shown as the lack of a right to view the
  // asset.
  await settle(() => fail(loadDeviceDetail(7), { Error: '050001251009' }))
  expect(screen.getByText('无查看资产权限，联系管理员')).toBeVisible()
  expect(screen.queryByRole('tab')).toBeNull()
})
