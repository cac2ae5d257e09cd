import { isRecord } from '@/app/core/common/json'
import type { Fields } from '../recordForms'

export const recordsIn = (record: Fields | null, field: string): readonly Fields[] => {
  const list = record?.[field]
  return Array.isArray(list) ? list.filter(isRecord) : []
}
