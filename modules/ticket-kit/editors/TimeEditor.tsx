/*
 * Lets the user move the start and end of a ticket to other days, on a screen with one row for
 * each. The incoming times are brought into the service's format once, as `before`, and edits
 * gather in `period` until the OK action passes it to `onChange`. A chosen day goes through
 * `change`, which keeps the hour and turns down a start later than the end. Comparing `period`
 * with `before` tells `useLeaveQuestion` whether there is something to lose.
 */
import dayjs from 'dayjs'
import { useState } from 'react'
import { TimeFormatYMDHMS } from '@/app/core/common/commonUtils'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { DateRow } from '@/app/ui/form/DateRow'
import { Screen } from '@/app/ui/scene/Screen'
import type { SceneProps } from '@/app/ui/scene/scene'
import { useHandOver } from '@/app/ui/scene/useHandOver'
import { useLeaveQuestion } from '@/app/ui/scene/useLeaveQuestion'
import { localStr } from '@/modules/ticket-kit/texts/kitTexts'

/** "YYYY-MM-DD HH:mm:ss"; one that is absent stays so until the user sets it. */
export type Period = { readonly startTime?: string; readonly endTime?: string }

export type TimeInputs = Period & {
  readonly canEditStart: boolean
  readonly onChange: (period: Period) => void
}

/** As the service writes it; nothing for a time that is missing or unreadable. */
function serviceTime(time: string | null | undefined): string | undefined {
  // `dayjs(undefined)` means now, so a missing time is passed as null, which dayjs treats as
  // invalid.
  const moment = dayjs(time ?? null)
  return moment.isValid() ? moment.format(TimeFormatYMDHMS) : undefined
}

/** The hour stays when another day is chosen. */
const onDay = (date: Date, before?: string): string =>
  dayjs(date).format('YYYY-MM-DD') + (before?.slice(10) ?? ' 00:00:00')

/** Changes the days of a ticket. Its owner saves them. */
export function TimeEditor(props: SceneProps & TimeInputs) {
  const { navigation, route, canEditStart, onChange } = props
  // Held as state without a setter, so that new props during editing can't move what `isSame`
  // compares with.
  const [before] = useState<Period>({
    startTime: serviceTime(props.startTime),
    endTime: serviceTime(props.endTime),
  })
  const [period, setPeriod] = useState(before)
  const handOver = useHandOver()
  const isSame = period.startTime === before.startTime && period.endTime === before.endTime
  const leave = useLeaveQuestion(!isSame)

  const change = (end: keyof Period) => (date: Date) => {
    // Builds on the edited period, so both ends can be changed in turn; an end without a time
    // starts at 00:00:00.
    const next = { ...period, [end]: onDay(date, period[end]) }
    // Comparing text works because both are "YYYY-MM-DD HH:mm:ss", with fixed widths and the
    // largest unit first. Equal times pass, and a missing end leaves nothing to compare.
    if (next.startTime && next.endTime && next.startTime > next.endTime) {
      modalAlert.alert(localStr('lang_alert_title'), localStr('lang_ticket_select_time_invalid'))
    } else {
      setPeriod(next)
    }
  }
  const row = (end: keyof Period, label: string, canEdit: boolean) => (
    <DateRow
      testID={`time.${end}`}
      label={label}
      value={period[end] ? dayjs(period[end]).toDate() : undefined}
      onChange={canEdit ? change(end) : undefined}
    />
  )
  return (
    <Screen
      navigation={navigation}
      route={route}
      title={localStr('lang_ticket_detail_change_time')}
      onBack={leave}
      actions={[
        {
          label: localStr('lang_toolbar_ok'),
          testID: 'time.done',
          onPress: handOver(() => onChange(period)),
        },
      ]}
    >
      {row('startTime', localStr('lang_ticket_filter_start_time'), canEditStart)}
      {row('endTime', localStr('lang_ticket_filter_end_time'), true)}
    </Screen>
  )
}
