import type { RowType } from '@/app/assets/data/infoRows'

const NUMBER = /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i

/** Amounts, of which there cannot be less than nothing. */
const AMOUNTS: readonly (RowType | undefined)[] = ['humidity', 'dust']

/** Why a typed value cannot be taken. Without a text the value is cleared. */
export function numberProblem(typed: string, type: RowType | undefined): string | undefined {
  const text = typed.trim()
  if (text === '') return undefined
  if (!NUMBER.test(text)) return '仅支持数字'
  return AMOUNTS.includes(type) && Number(text) < 0 ? '仅支持正数' : undefined
}
