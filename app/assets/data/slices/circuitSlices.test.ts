/*
 * Drives the combined circuit state through requests, answers and failures, and checks what the
 * overview and the risk hold afterwards. The overview tests start from run, which loads circuit 1
 * with three parameter groups; the risk test starts from an empty state. Much of what they guard
 * is order and ownership: late results, answers for another circuit, and values left from an
 * earlier visit.
 */
import {
  changeCircuitRiskDate,
  loadCircuitAllParameters,
  loadCircuitMonitorData,
  loadCircuitRiskHistoryData,
  loadCircuitRuntimeSettingData,
  loadCircuitSensorData,
} from '@/app/assets/data/actions/circuitActions'
import { leaveNode } from '@/app/assets/data/actions/nodeActions'
import { testRun } from '@/app/core/testing/testRun'
import { circuitDetailData, heldOverview } from './circuitOverviewSlice'
import { heldRisk } from './circuitRiskSlice'

/**
 * FinVal is null here, so a row shows '--V' until a reading arrives, although Value is 1.
 */
const parameter = (Type: number, UniqueId: string, DeviceParameterName: string, Unit = 'A') => ({
  Type,
  UniqueId,
  DeviceId: 7,
  DeviceParameterName,
  Value: 1,
  FinVal: null,
  Unit,
})
/**
 * The phases come as C, A, B, so that the order expected of power differs from the order of the
 * reply.
 */
const DEMANDS = ['C', 'A', 'B'].map(phase => parameter(5, phase, `${phase}相电流最大需量`))
const REPLY = {
  BreakerDeviceId: 7,
  Parameters: [
    { GroupOrder: 1, Name: '需量', MonitorParameters: DEMANDS },
    {
      GroupOrder: 2,
      Name: '数据',
      MonitorParameters: [
        parameter(5, 'Ir', '长延时保护电流（Ir）'),
        parameter(2, 'Ua', 'A相电压', 'V'),
      ],
    },
    { GroupOrder: -1, Name: '隐藏', MonitorParameters: [parameter(2, 'x', '计数')] },
  ],
}

function run(reply: object = REPLY) {
  const { ask, send, state } = testRun(circuitDetailData)
  ask(loadCircuitAllParameters(1)).answer(reply)
  const overview = () => heldOverview.of(state().overview, 1).record!
  return { ask, send, overview }
}

test('the four power values leave their groups, in their own order', () => {
  const { overview } = run()
  expect(overview().power.map(({ uid }) => uid)).toEqual(['Ir', 'A', 'B', 'C'])
  expect(overview().paramGroup).toMatchObject([
    { title: '数据', data: [{ title: 'A相电压', value: '--V' }] },
  ])
  // monitorDot gathers the ids of type 2 and runtimeDot those of type 5, both in the order of the
  // reply. x is among them although its group, with GroupOrder -1, is not shown.
  expect(overview()).toMatchObject({ monitorDot: ['Ua', 'x'], runtimeDot: ['C', 'A', 'B', 'Ir'] })

  // Only Ir is left of the four values now, and power must then be empty, not partly filled.
  const [, withoutDemands] = REPLY.Parameters
  expect(run({ ...REPLY, Parameters: [withoutDemands] }).overview().power).toEqual([])
})

test('live values reach rows and power, and those of another circuit do not', () => {
  const { ask, overview } = run()
  const query = { UniqueIds: ['Ua'], DeviceIds: [7] }
  // Circuit 1 has a parameter Ua too, so only the circuit id can keep this value out.
  ask(loadCircuitMonitorData(2, query)).answer([{ Id: 'Ua', Val: 1 }])
  expect(overview().paramGroup[0]!.data[0]!.value).toBe('--V')

  ask(loadCircuitMonitorData(1, query)).answer([{ Id: 'Ua', Val: 231.5 }])
  ask(loadCircuitRuntimeSettingData(1, { UniqueIds: ['A'] })).answer({
    Parameters: [{ UniqueId: 'A', FinVal: 216, Unit: 'A' }],
  })
  expect(overview().paramGroup[0]!.data[0]!.value).toBe('231.5V')
  expect(overview().power[1]).toEqual({ uid: 'A', value: 216 })
  expect(ask(loadCircuitMonitorData(1, query)).fail({ Error: '500' })).toBeNull()
})

test('what was measured at the last visit does not show at the next one', () => {
  const { ask, send, overview } = run({ ...REPLY, DeviceAgingData: { State: 1, Aging: 0.4 } })
  expect(overview().agingData).toEqual({ value: 0.4 })
  send(leaveNode(1))
  // State -3 brings no aging to show, so a 0.4 seen now could only be left from the first visit.
  ask(loadCircuitAllParameters(1)).answer({ ...REPLY, DeviceAgingData: { State: -3 } })
  expect(overview().agingData).toBeUndefined()
})

test('a sensor shows the answer to its last request', () => {
  const { ask, overview } = run()
  const sensor = (EndTime: number) =>
    loadCircuitSensorData(1, { DeviceId: 7, EndTime, MonitorParameters: [] })
  const [first, second] = [ask(sensor(1)), ask(sensor(2))]
  second.answer({ ThermalSensorData: [{ ParameterData: null }] })
  expect(first.fail({ Error: '500' })).toBeNull()
  expect(overview().sensorData['7']).toMatchObject({ status: 'ready', data: [{}] })
})

test('the risks of a circuit come for the chosen day, and go with its screen', () => {
  const { ask, send, state } = testRun(circuitDetailData)
  const risk = (id = 1) => heldRisk.of(state().risk, id)
  send(changeCircuitRiskDate(1, '2026-03-02'))
  ask(loadCircuitRiskHistoryData(1, {})).answer([{ Level: 2 }])
  // A failed load changes the status but keeps the chosen day and the last answer.
  ask(loadCircuitRiskHistoryData(1, {})).fail({ Error: '500' })
  const record = { riskDate: '2026-03-02', riskData: [{ Level: 2 }] }
  expect(risk()).toMatchObject({ status: 'failed', record })

  const late = ask(loadCircuitRiskHistoryData(1, {}))
  send(changeCircuitRiskDate(2, '2026-03-03'))
  // Circuit 2 is held by now, so this answer for circuit 1 is dropped and riskData stays absent.
  late.answer([])
  expect(risk(2).record).toEqual({ riskDate: '2026-03-03' })
  send(leaveNode(2))
  expect(risk(2).record).toBeUndefined()
})
