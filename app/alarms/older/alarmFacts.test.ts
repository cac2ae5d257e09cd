import { factsOf, readingOf, stepsOf } from './alarmFacts'
import { toOlderAlarm } from './olderAlarm'

test.each([
  ['功率因数', 0.8567, '0.86'],
  ['A相电流', 12.34, '12.3'],
  ['A相电流', '12', '12'],
  ['A相电流', 0, '-'],
  ['A相电流', null, '-'],
  ['开关状态', '分闸', '分闸'],
  [undefined, 12, '-'],
])('the reading of %s %s is %s', (Parameter, ActualValue, text) => {
  expect(readingOf({ Parameter, ActualValue })).toBe(text)
})

test('the log begins with the alarm, in whichever order its entries came', () => {
  const steps = stepsOf({
    AlarmTime: '2026-03-02T08:00:00',
    SecureTime: '2026-03-02T10:00:00',
    SecureUser: '陈杰',
    Status: [{ Timestamp: '2026-03-02T09:00:00', Content: '创建工单', RealName: '林悦' }],
  })
  expect(steps.map(({ title }) => title)).toEqual([
    '发生报警',
    '林悦  创建工单',
    '陈杰  报警已手动解除',
  ])
})

test('a record of the newer service says the same, in local time', () => {
  const alarm = toOlderAlarm({
    id: 7,
    typeName: '越上限',
    name: 'A相电流',
    actualValue: 1318.25,
    enUnit: 'null',
    thresholdValue: 1250,
    alarmTime: new Date(2026, 2, 2, 8).getTime() / 1000,
    hierarchies: [{ name: 'AA1 进线柜' }],
    locationName: '一号厂房',
  })
  expect(factsOf(alarm)).toEqual([
    ['点位', 'A相电流'],
    ['数据', '1318.3-（设定值:1250-）'],
    ['时间', '2026年3月2日 08:00:00'],
    ['位置', '一号厂房\nAA1 进线柜'],
  ])
})

test.each([
  ['a user', 1, '陈杰  报警已手动解除'],
  ['itself, whoever the record names', 2, '报警已自动解除，现场数据已正常'],
])('an alarm that was ended by %s says so', (_, resetType, title) => {
  const end = { resetType, resetTime: 300, updateUser: '陈杰' }
  const steps = stepsOf(toOlderAlarm({ id: 7, alarmTime: 100, ...end }))
  expect(steps.at(-1)?.title).toBe(title)
})
