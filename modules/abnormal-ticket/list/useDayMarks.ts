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

/** How long after a failure the days are counted again (ms). */
const AGAIN = 10_000

const isWithin = (range: Range, other: Range | null): boolean =>
  other !== null && range.first >= other.first && range.last <= other.last

const join = (one: Range, other: Range): Range => ({
  first: one.first < other.first ? one.first : other.first,
  last: one.last > other.last ? one.last : other.last,
})

/**
 * The days with tickets; without a connection, those that this phone holds. `owner` names whose
 * they are: another one begins afresh.
 */
export function useDayMarks(isOnline: boolean, owner: string) {
  const subject = `${isOnline} ${owner}`
  const [held, setHeld] = useState({ subject, days: NONE })
  const current = useRef(subject)
  /** The days that the strip has shown, and the counted ones among them. */
  const wanted = useRef(aroundToday())
  const counted = useRef<Range>(null)
  const asked = useRef<Range>(null)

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

  /** Asks for the days that are not counted yet. */
  const count = useCallback(async (): Promise<void> => {
    const range = wanted.current
    if (!isOnline || isWithin(range, counted.current) || isWithin(range, asked.current)) return
    asked.current = range
    const { code, data } = await ticketService.count(range.first, range.last)
    if (current.current !== subject) return
    if (asked.current === range) asked.current = null
    if (code !== '0') return
    counted.current = counted.current ? join(range, counted.current) : range
    change(days => {
      for (const day of data ?? []) {
        const date = dayjs(day.date).format(DAY)
        if (day.count) days.add(date)
        else days.delete(date)
      }
    })
  }, [isOnline, subject, change])

  useEffect(() => {
    current.current = subject
    wanted.current = aroundToday()
    counted.current = null
    asked.current = null
    if (isOnline) void count()
    else void loadHeldDays().then(({ data }) => change(days => data?.forEach(day => days.add(day))))
    const timer = setTimeout(() => void count(), AGAIN)
    return () => clearTimeout(timer)
  }, [subject, isOnline, count, change])

  const show = useCallback(
    (first: string, last: string) => {
      wanted.current = join(wanted.current, { first, last })
      void count()
    },
    [count],
  )
  const mark = useCallback((day: string) => change(days => days.add(day)), [change])

  return { marked: held.subject === subject ? held.days : NONE, show, mark, count }
}
