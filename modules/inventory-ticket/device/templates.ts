import type { Id } from '@/app/core/common/id'

/** What the ledger makes of a node of one kind. */
export type NodeTemplate = {
  readonly id: Id
  readonly name: string
  /** The storage key of its picture. */
  readonly icon?: string
}
type Field = { readonly id: Id; readonly code: string }

/** How the ledger describes a device. */
export type DeviceTemplate = NodeTemplate & { readonly fields: readonly Field[] }

/** The service's name for this kind of node, in every language. */
export const DEVICE = '设备'
