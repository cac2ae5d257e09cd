import type { InspectionMainItem, InspectionSubItem } from '@/app/offline/records/ticketRecords'

/** What the checks of a main item ask for: its `ValueType`. */
export const CHECK_KIND = { judgement: 1, reading: 2, presence: 3 } as const

const textOf = (value: unknown): string => String(value ?? '').trim()
const NUMBER = /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i

/** "No" is an answer, too. */
export const isFilled = ({ Result }: InspectionSubItem): boolean => textOf(Result) !== ''

export const checksOf = ({ SubItems }: InspectionMainItem): readonly InspectionSubItem[] =>
  SubItems ?? []

/** How far a main item is: "2/5". */
export function progressOf(item: InspectionMainItem): { done: number; all: number } {
  const checks = checksOf(item)
  return { done: checks.filter(isFilled).length, all: checks.length }
}

export const isComplete = (items: readonly InspectionMainItem[]): boolean =>
  items.every(item => checksOf(item).every(isFilled))

/** The service takes no such reading. One that has never been there is none, an emptied one is a gap. */
function isRefused({ Result }: InspectionSubItem): boolean {
  if (Result === undefined) return true
  const text = textOf(Result)
  return text !== '' && (text.startsWith('.') || !NUMBER.test(text))
}

export const hasWrongReading = (items: readonly InspectionMainItem[]): boolean =>
  items.some(item => item.ValueType === CHECK_KIND.reading && checksOf(item).some(isRefused))

/** Answers are stored as they are, or as text. */
export function answerOf({ Result }: InspectionSubItem): boolean | undefined {
  const text = textOf(Result)
  return text === '' ? undefined : text !== 'false'
}
