import { kindOf, type HierarchyNode } from '../hierarchy'

/** How a device came into the ledger. */
const SCANNED = 7
const CONNECTED = 1

type Kind = {
  readonly Class: string
  readonly DeviceType: string
  readonly Specification: string
  readonly JoinType: number
  /** 2 where the gateway has much to send with. */
  readonly NetworkType: number
}

const kind = (
  Class: string,
  DeviceType: string,
  Specification: string,
  JoinType = CONNECTED,
  NetworkType = 1,
): Kind => ({ Class, DeviceType, Specification, JoinType, NetworkType })

const KINDS: Readonly<Record<string, Kind>> = {
  框架断路器: kind('框架断路器及负荷开关', '框架断路器', 'TW2-2500', SCANNED, 2),
  塑壳断路器: kind('塑壳断路器及负荷开关', '塑壳断路器', 'TS1-250'),
  真空断路器: kind('中压断路器', '真空断路器', 'Smart QRV', CONNECTED, 2),
}
const DRIVE = kind('变频与驱动', '变频器', 'TD300')
const OTHER = kind('测量与保护', '智能电力仪表', 'TM50')

/** What a device is; nobody of the ledger knows the drives. */
export function deviceKind(device: HierarchyNode | undefined): Kind {
  return device ? (KINDS[kindOf(device) ?? ''] ?? OTHER) : DRIVE
}

export const isBreaker = ({ Class }: Kind) => Class.includes('断路器')
export const isSmart = ({ Specification }: Kind) => Specification === 'Smart QRV'
export const isDrive = ({ Class }: Kind) => Class === DRIVE.Class
