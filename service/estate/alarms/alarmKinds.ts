import type { DeviceKind } from '../hierarchy'

/** How the app numbers the two families of alarms. */
export const FAMILY = { communication: 1, operation: 2 } as const

export type AlarmKind = {
  readonly device: DeviceKind
  readonly type: number
  readonly typeName: string
  /** 3 is high, 1 low. */
  readonly level: 1 | 2 | 3
  /** Of an operation alarm: what was measured, and its limit. */
  readonly point?: {
    readonly name: string
    readonly unit: string | null
    readonly limit: number
    readonly value: number
  }
}

/** The codes of operation alarms. */
export const CODES = {
  101: '越上限',
  102: '越下限',
  103: '温度过高',
  104: '三相不平衡',
  105: '装置告警',
} as const

type Row = readonly [
  device: DeviceKind,
  type: keyof typeof CODES,
  name: string,
  unit: string | null,
  limit: number,
  value: number,
  level: AlarmKind['level'],
]

// prettier-ignore
const ROWS: readonly Row[] = [
  ['框架断路器', 101, 'A相电流', 'A', 1250, 1318, 3],
  ['干式变压器', 103, 'B相绕组温度', '℃', 110, 118, 2],
  ['电力仪表', 102, '功率因数', null, 0.9, 0.84, 1],
  ['塑壳断路器', 101, 'C相电流', 'A', 160, 171, 2],
  ['温度传感器', 103, 'A相母排温度', '℃', 70, 76.5, 3],
  ['电力仪表', 104, '电流不平衡度', '%', 15, 22.4, 1],
  ['微机保护装置', 105, '自检状态', 'null', 0, 1, 2],
  ['电容补偿控制器', 103, '电容器温度', '℃', 60, 66, 2],
]

export const OPERATION: readonly AlarmKind[] = ROWS.map(
  ([device, type, name, unit, limit, value, level]) => ({
    device,
    type,
    level,
    typeName: CODES[type],
    point: { name, unit, limit, value },
  }),
)

export const DEVICE_OFFLINE = 501

/** What may be offline: a device, a gateway, the program that reads them, one of its channels. */
export const COMMUNICATION: readonly AlarmKind[] = [
  { device: '智能网关', type: 502, typeName: '网关离线', level: 3 },
  { device: '电力仪表', type: DEVICE_OFFLINE, typeName: '设备离线', level: 2 },
  { device: '智能网关', type: 504, typeName: '南向数据采集程序离线', level: 3 },
  { device: '智能网关', type: 505, typeName: '通道离线', level: 1 },
]
