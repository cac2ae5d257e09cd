/*
 * Drives the device slices through their actions and looks at the records they hold. Each test
 * makes its own run, asks for something, answers or fails the request, and reads the state again.
 * Much of it is about what has to outlast a later answer: measured values, a product already
 * loaded, unchanged rows and opened groups. Several checks therefore compare identity with toBe or
 * ===, not just content.
 */
import {
  getLogbookDevice,
  loadDashboardData,
  loadDeviceDetail,
  loadDeviceRealtimeData,
  loadDeviceRuntimeSetting,
  saveDeviceEnv,
  updateMaintenExpandInfo,
} from '@/app/assets/data/actions/deviceActions'
import { testRun } from '@/app/core/testing/testRun'
import { dashboardDatas, heldIndicators } from './deviceIndicatorSlice'
import { heldProduct } from './deviceProductSlice'
import { deviceRealtime, heldRealtime } from './deviceRealtimeSlice'
import type { DeviceReply } from './deviceRecord'
import { deviceSections } from './deviceRows'
import { deviceRuntimSetting, heldRuntime } from './deviceRuntimeSlice'
import { deviceDetailData, heldDevice } from './deviceSlice'

const load = (reply: DeviceReply) => {
  const run = testRun(deviceDetailData)
  run.ask(loadDeviceDetail(7)).answer(reply)
  // A function and not a value, because each answer may replace the record; a device read once
  // would go stale.
  return { ...run, device: () => heldDevice.of(run.state(), 7).record! }
}
const titles = (reply: DeviceReply) =>
  deviceSections(load(reply).device(), true).map(({ key, data }) => [
    key,
    ...data.map(({ title }) => title),
  ])

const TEMPERATURES = ['environment', '位置1温度', '位置2温度', '位置3温度']

test('what is known of a device depends on how it came into the ledger', () => {
  const breaker = { Class: '塑壳断路器及负荷开关', Description: '三极', ProductDescription: 'TS1' }
  // The class is one with a longer warranty, but a device with JoinType 9 does not count as
  // scanned, so no warranty section appears. The two rows titled 产品描述 hold different fields: '三极'
  // in the facts and 'TS1' in the parameters.
  expect(titles({ ...breaker, JoinType: 9 })).toEqual([
    ['facts', '产品描述', '设备总称', '设备类型'],
    ['parameters', '产品描述'],
    TEMPERATURES,
  ])
  // Once scanned, the four product rows appear even without values, and the parameters section is
  // empty and drops out. The warranty stays with its key alone, as it has no rows.
  expect(titles({ ...breaker, JoinType: 7, ParentId: 3, ParentName: 'AA1' })).toEqual([
    ['facts', '产品描述', '产品序列号(SN)', '订货号(CR)', '设备网址', '设备总称', '设备类型'],
    TEMPERATURES,
    ['warranty'],
    ['parent', '父节点'],
  ])
})

test('a save keeps what it has not changed as it was measured', () => {
  const { ask, device } = load({ EnvData: { Temperature1: 21.5, Temperature2: 25.6 } })
  const [row] = deviceSections(device(), true).find(({ key }) => key === 'environment')!.data
  expect(row).toMatchObject({ value: '22℃', rvalue: ['22', '℃'] })
  // Rounding is for display only. The record still has 25.6, so saving a new Temperature1 sends
  // Temperature2 back as it was measured and not as 26.
  expect(device().envObj).toMatchObject({ Temperature2: 25.6 })

  const refused = ask(saveDeviceEnv({ ...device().envObj, Temperature1: '30' }))
  expect(refused.fail({ Error: '050001251009' })).toBe('无查看资产权限，联系管理员')
  expect(device()).toBeDefined()
})

test('a product that could not be loaded again stays, and its place says so', () => {
  const { ask, state } = testRun(heldProduct.slice)
  ask(getLogbookDevice(7)).answer({ CR: 'TW-1600', SN: null })
  const lost = { Error: '500' }
  // The error comes back as the very object that went in, while the wording for the place itself
  // is kept beside the record as its failure.
  expect(ask(getLogbookDevice(7)).fail(lost)).toBe(lost)
  const { record, failure } = heldProduct.of(state(), 7)
  expect(record!.data.map(({ value }) => value)).toContain('TW-1600')
  expect(failure).toBe('获取信息失败')
})

const GROUPS = {
  MonitorParameterGroups: [
    {
      Name: '电流',
      MonitorParameters: [
        { UniqueId: 1, TagId: 71, Name: 'Ia', Unit: 'A', EdgeFormula: 'MAX' },
        { UniqueId: 2, Name: 'Ib', Unit: 'A' },
      ],
    },
    { Name: '空', MonitorParameters: null },
  ],
}

test('only a row whose value changes is another one', () => {
  const { ask, state } = testRun(deviceRealtime)
  const live = () => heldRealtime.of(state(), 7).record!
  // The device must have been loaded before this is called, since the ids to ask for come from its
  // record. Values are matched by position: read(3, 4) answers 3 for Id '1' and 4 for Id '2'.
  const read = (...values: number[]) =>
    ask(loadDeviceRealtimeData({ ParamUniqueIds: live().monitorGroupIds, DeviceId: 7 })).answer(
      values.map((Val, index) => ({ Id: String(index + 1), Val })),
    )
  ask(loadDeviceDetail(7)).answer(GROUPS)
  read(3, 4)
  const [before] = live().data
  expect(before!.data).toMatchObject([
    { title: 'Ia', value: '3A', formula: '（最大值）', isNav: true, tagId: 71 },
    // Without a tag no history could open.
    { title: 'Ib', value: '4A', isNav: false },
  ])
  read(3, 5)
  const [next] = live().data
  // The row of Ia is the same object as before, as its value is still 3; only Ib, which went from
  // 4 to 5, is replaced.
  expect(next!.data.map((row, index) => row === before!.data[index])).toEqual([true, false])
  // The device itself loads again, and its values stay.
  ask(loadDeviceDetail(7)).answer(GROUPS)
  expect(live().data[0]).toBe(next)
  // The answer leaves out the second id, and its row falls back to '--' instead of keeping the 5.
  read(3)
  expect(live().data[0]!.data[1]!.value).toBe('--')
})

test('an indicator takes the answer for the days that were asked for last', () => {
  const { ask, state } = testRun(dashboardDatas)
  // Only the two indicators with a truthy DisplayInstrument are held, and CalcType 1 comes before
  // 6 although it was sent after it.
  ask(loadDeviceDetail(7)).answer({
    ParameterCanCalculates: [
      { CalcType: 6, DisplayInstrument: true },
      { CalcType: 1, DisplayInstrument: 1 },
      { CalcType: 2, DisplayInstrument: null },
    ],
  })
  const shown = () => heldIndicators.of(state(), 7).record!
  const since = (BeginDate: string) =>
    ask(loadDashboardData({ DeviceId: 7, CalcType: 1, BeginDate, EndDate: '2026-03-05' }))
  // Both requests are open at once. The late 11 belongs to the earlier days, so it neither shows
  // nor ends the fetching; only the end of the second request does.
  const [first, second] = [since('2026-02-01'), since('2026-03-01')]
  first.answer({ Val: 11 })
  expect(shown()).toMatchObject([{ Name: '平均运行频率', isFetching: true }, { CalcType: 6 }])
  // With the newest request failed, the value is '--' and not the 11 that arrived for other days.
  second.fail({ Error: '500' })
  expect(shown()[0]).toMatchObject({ isFetching: false, Value: '--' })
})

/**
 * Builds new objects on every call, so a second read has equal content but no shared identity.
 */
const GROUP = (GroupName: string) => ({
  GroupName,
  MaintenanceParameters: [{ Name: '次数', FinVal: 3 }],
})

test('groups of parameters stay as the user has left them, and the first new one is open', () => {
  const { ask, send, state } = testRun(deviceRuntimSetting)
  const read = (...names: string[]) =>
    ask(loadDeviceRuntimeSetting(7, {})).answer({ MaintenanceParameterGroups: names.map(GROUP) })
  const groups = () => heldRuntime.of(state(), 7).record!.data
  const open = () =>
    groups()
      .filter(({ isExpanded }) => isExpanded)
      .map(({ title }) => title)
  read('一', '二', '三')
  expect(open()).toEqual(['一'])
  // Opens '二' by hand; '一' was open from the start as the first new group.
  send(updateMaintenExpandInfo({ value: groups()[1]! }))
  const before = groups()
  read('一', '二', '三')
  // The reply was built afresh, yet the very same array is still held.
  expect(groups()).toBe(before)
  expect(open()).toEqual(['一', '二'])
})
