import type { Id } from '@/app/core/common/id'
import { loadsFresh, writes } from '@/app/core/common/requests'
import { typesOf } from '../../common/requestTypes'

type Maybe<T> = T | null | undefined

/** A spare part that leaves the store with an exit, or comes back to it. */
export type WarehouseExitLine = {
  readonly id?: Id | null
  readonly assetEntryId?: Id
  readonly name?: string
  readonly code?: string
  readonly inventory?: Maybe<number>
  readonly warehouseExitId?: Id
  readonly warehouseExitQuantity?: Maybe<number | string>
  readonly warehouseExitCancelQuantity?: Maybe<number>
}

/** Spare parts that somebody takes out of the store for one device. */
export type WarehouseExit = {
  readonly id?: Id | null
  readonly warehouseExitNo?: unknown
  readonly warehouseExitTime?: Maybe<string>
  readonly warehouseExitCancelTime?: string
  readonly recipient?: string
  /** The department. */
  readonly classroomId?: Id | null
  readonly ownershipSystemId?: Id | null
  readonly deviceId?: Id | null
  readonly deviceName?: Maybe<string>
  /** What the parts are for, as a text. */
  readonly use?: string
  /** The number of the order that they are for. */
  readonly associatedVoucher?: Maybe<string>
  readonly remark?: Maybe<string>
  readonly updateUser?: string
  readonly updateTime?: string
  readonly detailList?: Maybe<readonly WarehouseExitLine[]>
}

const LEDGER = '/kiba-bff/bff/ledger/rest'

/** A number of its own for each exit: a remembered one belongs to the exit before. */
export const asksExitNo = (name: string) =>
  loadsFresh(typesOf(name), (body: unknown = { type: 1 }) => ({
    url: `${LEDGER}/getWarehouseTicketNo`,
    body,
  }))

export const savesExit = (name: string) =>
  writes(typesOf(name), (body: WarehouseExit) => ({ url: `${LEDGER}/saveWarehouseExit`, body }))
