import { decimalText } from './decimalText'
import { getImageHost } from './hosts'
import type { Id } from './id'
import { watched } from './watched'

export { searchTree } from './hierarchySearch'

/** Where the storage keeps the customer's files; null until the service has told it. */
export const storagePath = watched<string | null>(null)

export const setImageOssPath = storagePath.set

/** The address of a stored picture or file, or "" without a key. */
export function getImageUrlByKey(key: string | null | undefined): string {
  if (!key) return ''
  const folder = storagePath.get() ?? ''
  const path = key.includes(folder) ? key : folder + key
  // Without the "/", the key would become a part of the host's name.
  return getImageHost() + (path.startsWith('/') ? path : `/${path}`)
}

/** The address of a customer's or a site's logo, or "" without a file id. */
export function getIdaaslogo(fileId: Id | null | undefined): string {
  if (!fileId) return ''
  return `${getImageHost()}/bff/zt/rest/idaas/getFile?fileId=${encodeURIComponent(fileId)}`
}

const isWholeNumber = (value: unknown): value is number =>
  typeof value === 'number' && Number.isInteger(value) && value >= 0

/**
 * The records grouped by one field. Whole numbers come first, in rising order; the other
 * groups follow in the order of their first records.
 */
export function sortArray<T extends object>(
  list: readonly T[],
  field: string = 'warehouseExitNo',
): T[][] {
  const groups = new Map<string, { readonly value: unknown; readonly records: T[] }>()
  for (const record of list) {
    const value = (record as Record<string, unknown>)[field]
    // The text keeps the number 7 and the text "7" apart, and makes equal records meet.
    const key = JSON.stringify(value) ?? ''
    const group = groups.get(key) ?? { value, records: [] }
    groups.set(key, group)
    group.records.push(record)
  }
  const all = [...groups.values()]
  const numbered = all
    .filter(group => isWholeNumber(group.value))
    .sort((a, b) => Number(a.value) - Number(b.value))
  const others = all.filter(group => !isWholeNumber(group.value))
  return [...numbered, ...others].map(group => group.records)
}

/** The value with exactly so many decimals, cut and not rounded. */
export function decimalNumber(value: number | string, digits: number): string {
  const [whole = '', fraction = ''] = decimalText(Number(value)).split('.')
  return Number(`${whole}.${fraction.slice(0, digits)}`).toFixed(digits)
}
