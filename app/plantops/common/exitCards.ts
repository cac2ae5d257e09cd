import { sortArray } from '@/app/core/common/helpers'
import type { Id } from '@/app/core/common/id'

/** One spare part that left the warehouse with one exit. */
export type ExitRecord = {
  readonly id: Id
  readonly code?: string | null
  readonly name?: string | null
  readonly warehouseExitQuantity?: number | null
  readonly warehouseExitCancelQuantity?: number | null
  readonly warehouseExitNo?: string | null
  readonly recipient?: string | null
}

type Value = string | number | null | undefined

/** A numbered card, such as an exit with its parts or the loan of a tool. */
export type NumberedCard = {
  readonly id: Id
  readonly taskId?: Id
  /** What the number and the person are called. */
  readonly noTitle: string
  readonly userTitle: string
  readonly outboundNo: Value
  readonly recipients: Value
  /** The rows of each part or tool. */
  readonly data: readonly (readonly { readonly name: string; readonly value: Value }[])[]
}

/** One card for each exit number. `show` says how a code and a name are shown. */
export const exitCards = (
  records: readonly ExitRecord[] | null | undefined,
  show: (text: string | null | undefined) => Value = text => text,
): NumberedCard[] =>
  sortArray(records ?? []).map(group => {
    const { id, warehouseExitNo, recipient } = group[0]!
    return {
      id,
      noTitle: '出库单号',
      userTitle: '领用人',
      outboundNo: warehouseExitNo,
      recipients: recipient,
      data: group.map(part => [
        { name: '备件编码', value: show(part.code) },
        { name: '名称', value: show(part.name) },
        { name: '出库数量', value: part.warehouseExitQuantity ?? '-' },
        { name: '退库数量', value: part.warehouseExitCancelQuantity ?? '-' },
      ]),
    }
  })
