import dayjs from 'dayjs'
import type { Id } from '@/app/core/common/id'

/** A file of a device. */
export type DeviceDocument = {
  readonly id: Id
  readonly fileName: string
  /** In bytes. */
  readonly fileSize?: number
  readonly createTime?: string | number
  readonly displaySize?: string
  readonly formatTime?: string
}

/** A device as a page of the ledger lists it. */
export type DeviceRow = {
  readonly id: Id
  readonly deviceName?: string
  readonly deviceCode?: string
  readonly deviceStatus?: number
  /** The storage key of its picture. */
  readonly logo?: string
  readonly locations?: string
  readonly fullHierarchyNames?: readonly string[] | null
  readonly displayHierarchy?: string
  readonly files?: {
    readonly imageList?: readonly { readonly id: Id }[] | null
    readonly documentList?: readonly DeviceDocument[] | null
  } | null
  readonly imageId?: Id
}

const KILO = 1024

export function sizeText(bytes: number): string {
  if (bytes >= KILO * KILO) return `${(bytes / KILO / KILO).toFixed(1)}MB`
  return bytes >= KILO ? `${(bytes / KILO).toFixed(1)}KB` : `${bytes}B`
}

const withTexts = (document: DeviceDocument): DeviceDocument => ({
  ...document,
  displaySize: sizeText(document.fileSize ?? 0),
  formatTime: document.createTime ? dayjs(document.createTime).format('YYYY-MM-DD HH:mm') : '',
})

/** A row with what a card says of it. */
export function readRow(row: DeviceRow): DeviceRow {
  const { fullHierarchyNames, files } = row
  const documentList = files?.documentList?.map(withTexts)
  return {
    ...row,
    displayHierarchy: fullHierarchyNames?.join(' / '),
    imageId: files?.imageList?.[0]?.id,
    files: files && { ...files, documentList },
  }
}

export type DeviceStatus = { readonly deviceId: Id; readonly deviceStatus: number }

/** Stopped, retired and offline devices are not listed. */
const HIDDEN = [-1, 1, 5]

/** The rows with the states that have come for them; one without keeps its own. */
export function withStatus(
  rows: readonly DeviceRow[],
  states: readonly DeviceStatus[],
): readonly DeviceRow[] {
  const hidden = new Set(
    states
      .filter(state => HIDDEN.includes(state.deviceStatus))
      .map(state => String(state.deviceId)),
  )
  const byDevice = new Map(states.map(state => [String(state.deviceId), state.deviceStatus]))
  return rows
    .filter(({ id }) => !hidden.has(String(id)))
    .map(row => ({ ...row, deviceStatus: byDevice.get(String(row.id)) ?? row.deviceStatus }))
}
