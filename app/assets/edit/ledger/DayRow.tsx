/*
 * The day stays text outside and becomes a Date only for DateRow: null goes in as undefined, and
 * dayOf turns the picked date back into text.
 */
import dayjs from 'dayjs'
import { DateRow } from '@/app/ui/form/DateRow'
import { dayOf, sayDay } from './days'

type Props = {
  readonly label: string
  readonly value: string | null
  readonly onChange: (day: string) => void
}

/** A day in the ledger. */
export const DayRow = ({ label, value, onChange }: Props) => (
  <DateRow
    label={label}
    placeholder="请选择"
    value={value === null ? undefined : dayjs(value).toDate()}
    say={sayDay}
    onChange={date => onChange(dayOf(date))}
  />
)
