/*
 * Checks how a runtime reply becomes sections: the verdict on the long-delay setting, which
 * settings section a device gets, and what happens to parameters without a name. The replies for
 * the first two come from one helper, whose unnamed group and aging state yield no section of
 * their own. The last test covers the records that a smart breaker hides in its parameter names.
 */
import type { RuntimeOptions } from '@/app/assets/data/actions/deviceActions'
import type { Entered } from '@/app/assets/data/nodeRecords'
import { toBreakerHealth } from './deviceBreakerHealth'
import { runtimeSections, type RuntimeReply } from './deviceRuntimeRecord'

const LONG_DELAY = '长延时保护电流(lr)'
const replyWith = (ratio: Entered, limit: Entered = 400): RuntimeReply => ({
  AgingData: { State: -3, Aging: 0 },
  DemandRequestRatio: ratio,
  SettingParameters: [{ Name: LONG_DELAY, Value: limit, Unit: 'A' }],
  MaintenanceParameterGroups: [
    { GroupName: '', MaintenanceParameters: [{ Name: 'A相电流最大需量', FinVal: 342 }] },
  ],
})
const BREAKER: RuntimeOptions = { isCommonDevice: true, strTkdy: '5.0E' }

// The ratio becomes a whole percent first: 0.856 gives 86, which is at least 80, so the setting is
// too small, and 1.3 is capped at 100. An unusable setting is reported only when the ratio is '';
// 0.5 with 'abc' has no fault.
test.each<[Entered, Entered, number | null, string | undefined]>([
  [0.856, 400, 86, '设定过小'],
  [1.3, 400, 100, '设定过小'],
  [0.5, 400, 50, undefined],
  [0.25, 400, 25, '设定过大'],
  ['', '', null, '为空'],
  ['', 'abc', null, '为无效值'],
  [0.5, 'abc', 50, undefined],
])('a ratio of %p with the setting %p', (ratio, limit, amount, fault) => {
  const [section] = runtimeSections(replyWith(ratio, limit), BREAKER)
  expect(section!.data[0]).toMatchObject({ chart: 'demandRatio', amount })
  expect(section!.data[0]!.errStr).toBe(fault && `${LONG_DELAY}${fault}`)
})

test('a drive is not compared with its demand, and a Trunix 510 shows no settings', () => {
  const titles = (options: RuntimeOptions) =>
    runtimeSections(replyWith(0.5), options).map(({ title, data }) => [title, data.length])
  // Four rows are the ratio, one demand, one setting and the curve. Without the comparison only
  // the setting and the curve are left.
  expect(titles(BREAKER)).toEqual([['需量与保护定值比', 4]])
  expect(titles({ ...BREAKER, isCommonDevice: false })).toEqual([['保护设定值-5.0E', 2]])
  expect(titles({ ...BREAKER, isTrunix510Device: true })).toEqual([])
})

test('a parameter without a name is left out, and takes no other with it', () => {
  const nameless = [null, { Name: null, FinVal: 1, Value: 1 }] as never[]
  const sections = runtimeSections(
    {
      SettingParameters: nameless,
      MaintenanceParameterGroups: [
        { GroupName: '寿命', MaintenanceParameters: [...nameless, { Name: '次数', FinVal: 3 }] },
      ],
    },
    BREAKER,
  )
  expect(sections).toMatchObject([{ title: '寿命', data: [{ title: '次数', value: '3' }] }])
})

test('a smart breaker numbers its records in the names of its parameters', () => {
  const { overall, closingCoil, openingCoil } = toBreakerHealth([
    { Name: '特性总览趋势曲线3', Value: '88' },
    { Name: '特性总览趋势曲线1', Value: 'n/a' },
    { Name: '特性总览趋势曲线X', Value: 1 },
    { Name: '断路器操作总次数N-3', Value: 125 },
    { Name: '第N-3次操作的状态', Value: 1 },
    { Name: '第N-3次合闸的状态', Value: 0 },
    { Name: '分闸线圈脱扣时间', Value: 44, Unit: 'ms' },
  ])
  // Points whose value or number cannot be read are dropped. The total of 125 stored for N-3
  // becomes the index of the states that carry the same N-3.
  expect(overall.trend).toEqual([{ at: 3, value: 88 }])
  expect(overall.operations).toEqual([{ index: 125, value: 1 }])
  expect(closingCoil.operations).toEqual([{ index: 125, value: 0 }])
  expect(openingCoil).toMatchObject({ operations: [], time: { value: 44, unit: 'ms' } })
})
