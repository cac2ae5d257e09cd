import dayjs from 'dayjs'
import { useCallback, useEffect, useRef, useState } from 'react'
import { ticketService } from '@/modules/abnormal-ticket/service/ticketService'
import { loadHeldDays } from '@/modules/abnormal-ticket/work/dayList'
import { DAY } from './week/weeks'

type Days = ReadonlySet<string>
type Range = { readonly first: string; readonly last: string }

const NONE: Days = new Set()

const aroundToday = (): Range => ({
  first: dayjs().subtract(1, 'month').format(DAY),
  last: dayjs().add(1, 'month').format(DAY),
})

/**
 * The days with tickets; without a connection, those that this phone holds. `owner` names whose
 * they are: another one begins afresh.
 */
export function useDayMarks(isOnline: boolean, owner: string) {
  const subject = `${isOnline} ${owner}`
  const [held, setHeld] = useState({ subject, days: NONE })
  const current = useRef(subject)
  const counted = useRef<Range>(null)

  const change = useCallback(
    (edit: (days: Set<string>) => void) => {
      // A slow answer must not mark the days of a customer chosen since.
      if (current.current !== subject) return
      setHeld(before => {
        const days = new Set(before.subject === subject ? before.days : NONE)
        edit(days)
        return { subject, days }
      })
    },
    [subject],
  )

  const count = useCallback(
    async (range: Range) => {
      const before = counted.current
      counted.current = range
      const { code, data } = await ticketService.count(range.first, range.last)
      if (code !== '0') {
        if (counted.current === range) counted.current = before
        return
      }
      change(days => {
        for (const day of data ?? []) {
          const date = dayjs(day.date).format(DAY)
          if (day.count) days.add(date)
          else days.delete(date)
        }
      })
    },
    [change],
  )

  useEffect(() => {
    current.current = subject
    counted.current = null
    if (isOnline) void count(aroundToday())
    else void loadHeldDays().then(({ data }) => change(days => data?.forEach(day => days.add(day))))
  }, [subject, isOnline, count, change])

  /** Asks for what was not counted yet. */
  const show = useCallback(
    (first: string, last: string) => {
      const before = counted.current
      if (!before || (first >= before.first && last <= before.last)) return
      void count({
        first: first < before.first ? first : before.first,
        last: last > before.last ? last : before.last,
      })
    },
    [count],
  )
  /** After a failure, the first count is asked for again. */
  const countAgain = useCallback(() => {
    if (isOnline && !counted.current) void count(aroundToday())
  }, [isOnline, count])
  const mark = useCallback((day: string) => change(days => days.add(day)), [change])

  return { marked: held.subject === subject ? held.days : NONE, show, mark, countAgain }
}
