import type { InspectionSubItem } from '@/app/offline/records/ticketRecords'
import { isAbnormal } from '@/modules/abnormal-ticket/job/jobRules'
import { answerOf, CHECK_KIND, isFilled } from './itemRules'

/** A reading as the ticket tab's rules know it. */
export const toReading = ({ Name, Result, MinValue, MaxValue }: InspectionSubItem) => ({
  name: Name ?? '',
  valueType: CHECK_KIND.reading,
  result: Result as string | null,
  minValue: MinValue as number | null,
  maxValue: MaxValue as number | null,
})

/** The words for both answers to a check, yes first. */
export const wordsOf = (kind: unknown): readonly [yes: string, no: string] =>
  kind === CHECK_KIND.presence ? ['有', '无'] : ['正常', '异常']

/** The name of a check with what it asks for. For a reading, its unit tells. */
export const questionOf = ({ Name, Content }: InspectionSubItem, kind: unknown): string =>
  [Name, kind !== CHECK_KIND.reading && Content].filter(Boolean).join('：')

/** What a check has brought, in words. What is there, and should not be, is abnormal. */
export function shownAnswer(check: InspectionSubItem, kind: unknown) {
  if (!isFilled(check)) return { text: '未检', isAbnormal: false }
  if (kind === CHECK_KIND.reading) {
    const text = `${String(check.Result).trim()}${check.Unit ?? ''}`
    return { text, isAbnormal: isAbnormal(toReading(check)) }
  }
  const answer = answerOf(check)!
  const [yes, no] = wordsOf(kind)
  return { text: answer ? yes : no, isAbnormal: answer === (kind === CHECK_KIND.presence) }
}
