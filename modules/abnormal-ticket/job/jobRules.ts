import type { JobFlow, JobMainItem, JobSubItem } from '@/app/offline/records/jobRecords'

/** How a check is filled in. What is neither is for the office, and not shown. */
export const KIND = { judgement: 1, meter: 2 } as const

export const kindOf = ({ valueType, typeValue }: JobSubItem) => valueType || typeValue

const textOf = (value: unknown): string => String(value ?? '').trim()
const NUMBER = /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i

export const isFilled = ({ result }: JobSubItem): boolean => textOf(result) !== ''

/** "5." and ".5" can be read, but look like typing errors. */
export function isCleanNumber(value: unknown): boolean {
  const text = textOf(value)
  return NUMBER.test(text) && !text.startsWith('.') && !text.endsWith('.')
}

/** True for a judgement and false for the other; undefined before one is made. */
export function judgementOf({ result }: JobSubItem): boolean | undefined {
  const text = textOf(result)
  return text === 'true' || text === 'false' ? text === 'true' : undefined
}

/** A reading equal to a bound is still normal. */
function isOutside({ result, minValue, maxValue }: JobSubItem): boolean {
  const text = textOf(result)
  if (!NUMBER.test(text)) return false
  return Number(text) < (minValue ?? -Infinity) || Number(text) > (maxValue ?? Infinity)
}

export const isAbnormal = (check: JobSubItem): boolean =>
  kindOf(check) === KIND.meter ? isOutside(check) : judgementOf(check) === false

export function progressOf({ subItems }: JobMainItem): { done: number; all: number } {
  const checks = subItems ?? []
  return { done: checks.filter(isFilled).length, all: checks.length }
}

/** What stands in the way of handing a job in: the first reading that is no number, or gaps. */
export function gapsOf({ mainItems }: JobFlow) {
  const checks = mainItems?.flatMap(({ subItems }) => subItems ?? []) ?? []
  const wrong = checks.find(
    check => kindOf(check) === KIND.meter && isFilled(check) && !NUMBER.test(textOf(check.result)),
  )
  return { wrong, isComplete: checks.every(isFilled) }
}

/** A check without a result keeps its mark, and its item is not held responsible for it. */
function markItem(item: JobMainItem): JobMainItem {
  const isMeasured = (check: JobSubItem) =>
    kindOf(check) === KIND.meter ? isFilled(check) : judgementOf(check) !== undefined
  const subItems = item.subItems?.map(check =>
    isMeasured(check) ? { ...check, exception: isAbnormal(check) } : check,
  )
  return { ...item, subItems, exception: item.subItems?.some(isAbnormal) || null }
}

/** The job as the service wants it: with a mark on what was found abnormal. */
export const withExceptions = (job: JobFlow): JobFlow => ({
  ...job,
  mainItems: job.mainItems?.map(markItem),
})
