import dayjs from 'dayjs'
import { useState } from 'react'
import { TICKET_STATUS } from '@/app/offline/records/ticketRecords'
import { toast } from '@/app/ui/dialogs/toast'
import { DateRow } from '@/app/ui/form/DateRow'
import { sayDate } from '@/app/ui/form/dates'
import { Screen } from '@/app/ui/scene/Screen'
import type { SceneProps } from '@/app/ui/scene/scene'
import { useHandOver } from '@/app/ui/scene/useHandOver'
import { useLeaveQuestion } from '@/app/ui/scene/useLeaveQuestion'
import { changeRange, isInDays, type TimeRange } from './timeRange'

export type TimeRangeInputs = {
  /** Of the work order: the start is fixed once work has begun. */
  readonly status?: number
  readonly startTime?: string | null
  readonly endTime?: string | null
  readonly title: string
  /** Gets "YYYY-MM-DD HH:mm", or days alone where the order is planned in whole days. */
  readonly onChangeDate: (start: string, end: string) => void
}

const dateOf = (time?: string | null) => {
  const moment = dayjs(time || null)
  return moment.isValid() ? moment.toDate() : new Date()
}
const STARTS: readonly unknown[] = [TICKET_STATUS.notStarted, TICKET_STATUS.awaitingDispatch]

/** Changes when a work order is to be carried out. Its opener saves that. */
export function TimeRangePage(props: SceneProps & TimeRangeInputs) {
  const { navigation, route, status, startTime, endTime, title, onChangeDate } = props
  const [given] = useState<TimeRange>(() => ({ start: dateOf(startTime), end: dateOf(endTime) }))
  const [range, setRange] = useState(given)
  const mode = isInDays(given) ? 'date' : 'datetime'
  const leave = useLeaveQuestion(range !== given)
  const handOver = useHandOver()

  const change = (news: Partial<TimeRange>) => {
    const next = changeRange(range, news, mode)
    if (next) setRange(next)
    else toast.showError('开始时间不能晚于结束时间', undefined, 3)
  }
  const done = handOver(() => onChangeDate(sayDate(range.start, mode), sayDate(range.end, mode)))
  return (
    <Screen
      {...{ navigation, route, title }}
      onBack={leave}
      actions={[{ label: '完成', testID: 'period.done', onPress: done }]}
    >
      <DateRow
        testID="period.start"
        label="开始时间"
        mode={mode}
        value={range.start}
        onChange={STARTS.includes(status) ? start => change({ start }) : undefined}
      />
      <DateRow
        testID="period.end"
        label="结束时间"
        mode={mode}
        value={range.end}
        onChange={end => change({ end })}
      />
    </Screen>
  )
}
