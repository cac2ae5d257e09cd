import { kindOf, type DeviceKind, type HierarchyNode } from '../hierarchy'

/** The gateway answers without a value, or not at all. */
type Trouble = 'missing' | 'fails'
type Row = readonly [name: string, unit: string, usual: number, swing: number, trouble?: Trouble]
type Group = readonly [name: string, rows: readonly Row[], isHidden?: boolean]

export type Point = {
  /** It begins with the number of its device. */
  readonly tagId: number
  readonly group: string
  readonly isHidden: boolean
  readonly name: string
  readonly unit: string
  readonly usual: number
  /** How far it moves through the day. */
  readonly swing: number
  readonly trouble?: Trouble
}

// prettier-ignore
const CURRENTS: Group = ['电流', [['A相电流', 'A', 126, 48], ['B相电流', 'A', 122, 46], ['C相电流', 'A', 131, 50]]]
// prettier-ignore
const VOLTAGES: Group = ['电压', [['AB线电压', 'V', 398, 4], ['BC线电压', 'V', 399, 4], ['CA线电压', 'V', 397, 4]]]
// prettier-ignore
const WINDINGS: Group = ['绕组温度', [['A相绕组温度', '℃', 78, 14], ['B相绕组温度', '℃', 81, 15], ['C相绕组温度', '℃', 79, 14]]]
const SERVICE: Group = ['调试', [['固件计数', '', 12, 0]], true]

/** What is measured at a device; an energy unit means what flows in an hour. */
// prettier-ignore
const MEASURED: Readonly<Record<DeviceKind, readonly Group[]>> = {
  真空断路器: [CURRENTS, ['触头', [['触头温度', '℃', 46, 9]]]],
  框架断路器: [CURRENTS, VOLTAGES, ['电能', [['有功电度', 'kWh', 260, 120]]], SERVICE],
  塑壳断路器: [CURRENTS, SERVICE],
  微机保护装置: [CURRENTS, ['开关量', [['储能状态', '', 1, 0], ['远方就地', '', 0, 0]]]],
  电力仪表: [VOLTAGES, CURRENTS, ['功率与电能', [['有功功率', 'kW', 68, 26], ['功率因数', '', 0.95, 0.03], ['有功电度', 'kWh', 68, 26]]]],
  温度传感器: [['母排温度', [['A相母排', '℃', 52, 8], ['B相母排', '℃', 54, 8], ['C相母排', '℃', 51, 8, 'missing']]]],
  干式变压器: [WINDINGS, ['负荷', [['负载率', '%', 46, 18], ['有功电度', 'kWh', 460, 180]]]],
  电容补偿控制器: [['补偿', [['功率因数', '', 0.97, 0.02], ['投入组数', '', 5, 0], ['电容器温度', '℃', 41, 6, 'fails']]]],
  智能网关: [['通讯', [['信号强度', 'dBm', -67, 5], ['在线设备', '', 24, 0]]]],
}

/** How a breaker protects, and what it has done so far. */
// prettier-ignore
const BREAKER = {
  protection: [['长延时电流', 'A', 250, 0], ['长延时时间', 's', 12, 0], ['短延时电流', 'A', 1500, 0], ['瞬动电流', 'A', 2500, 0]],
  runtime: [
    ['机械寿命', [['合闸次数', '次', 318, 0], ['分闸次数', '次', 317, 0]]],
    ['运行统计', [['累计运行时间', 'h', 21460, 0], ['最大电流', 'A', 214, 0]]],
  ],
} as const satisfies { protection: readonly Row[]; runtime: readonly Group[] }

const POINTS_PER_DEVICE = 100
export const deviceOfTag = (tagId: number) => Math.floor(tagId / POINTS_PER_DEVICE)

const toPoints = (device: HierarchyNode, groups: readonly Group[], first: number): Point[] =>
  groups
    .flatMap(([group, rows, isHidden = false]) => rows.map(row => ({ group, row, isHidden })))
    .map(({ group, row: [name, unit, usual, swing, trouble], isHidden }, index) => ({
      tagId: device.id * POINTS_PER_DEVICE + first + index,
      group,
      isHidden,
      name,
      unit,
      usual,
      swing,
      trouble,
    }))

const isBreaker = (device: HierarchyNode) => Boolean(kindOf(device)?.endsWith('断路器'))

/** What is measured at a device; nothing at devices that users have added. */
export function measuredAt(device: HierarchyNode): Point[] {
  const kind = kindOf(device)
  return kind ? toPoints(device, MEASURED[kind], 1) : []
}
export const runtimeOf = (device: HierarchyNode) =>
  isBreaker(device) ? toPoints(device, BREAKER.runtime, 41) : []
export const protectionOf = (device: HierarchyNode) =>
  isBreaker(device) ? toPoints(device, [['保护', BREAKER.protection]], 81) : []
