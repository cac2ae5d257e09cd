/*
 * Lets the user choose a day, a time or both in the browser. The calendar and the two lists hold
 * no state of their own choice: they show the `value` they are given, and each change goes out
 * through `onChange` as a new date. The screen follows when the parent passes that date back in.
 */
import type { CSSProperties } from 'react'
import { DayPicker } from 'react-day-picker'
import { enUS } from 'react-day-picker/locale/en-US'
import { zhCN } from 'react-day-picker/locale/zh-CN'
import type { DatePickerProps } from './DatePicker'
import { webCalendarStyle } from './webCalendarStyle'

const LOCALES = { zh: zhCN, en: enUS }
const HOURS = Array.from({ length: 24 }, (_, hour) => hour)
const MINUTES = Array.from({ length: 60 }, (_, minute) => minute)
const AGES = 50

/**
 * The calendar's day with the time of the old value: 12 March picked while the value is 5 March,
 * 09:30 gives 12 March, 09:30. Without this, picking a day would lose the time.
 */
const at = (day: Date, time: Date): Date => {
  const date = new Date(day)
  date.setHours(time.getHours(), time.getMinutes(), time.getSeconds(), time.getMilliseconds())
  return date
}

/**
 * The first of January, so many years away: from any day in 2024, -50 gives 1 January 1974. It
 * bounds the year list where the caller sets no limit.
 */
const yearsFrom = (date: Date, years: number) => new Date(date.getFullYear() + years, 0)

type PartProps = {
  readonly testID: string
  readonly numbers: readonly number[]
  readonly value: number
  readonly onChange: (value: number) => void
}

/**
 * A select reports its value as text, hence the `Number`. Only the label is padded: 5 reads "05"
 * and is reported as 5.
 */
const Part = ({ testID, numbers, value, onChange }: PartProps) => (
  <select
    data-testid={testID}
    value={value}
    onChange={event => onChange(Number(event.target.value))}
    style={styles.part}
  >
    {numbers.map(number => (
      <option key={number} value={number}>
        {String(number).padStart(2, '0')}
      </option>
    ))}
  </select>
)

/** A browser's calendar, and lists of the hours and minutes. */
export default function Calendar({ mode, value, minimum, maximum, ...props }: DatePickerProps) {
  const { language, isDark, accent, onChange } = props
  // Changes a copy, because `setHours` and `setMinutes` write into the date they are called on,
  // and `value` belongs to the caller.
  const change = (set: (date: Date) => void) => {
    const date = new Date(value)
    set(date)
    onChange(date)
  }
  // Days before the minimum or after the maximum are disabled; the days of the limits themselves
  // can be chosen.
  const outside = [
    ...(minimum ? [{ before: minimum }] : []),
    ...(maximum ? [{ after: maximum }] : []),
  ]
  return (
    <div style={{ ...styles.area, colorScheme: isDark ? 'dark' : 'light' }}>
      <style>{webCalendarStyle}</style>
      {mode !== 'time' && (
        <DayPicker
          mode="single"
          required
          fixedWeeks
          captionLayout="dropdown"
          startMonth={minimum ?? yearsFrom(value, -AGES)}
          endMonth={maximum ?? yearsFrom(value, AGES)}
          locale={LOCALES[language]}
          defaultMonth={value}
          selected={value}
          disabled={outside}
          style={{ '--accent': accent } as CSSProperties}
          onSelect={day => onChange(at(day, value))}
        />
      )}
      {mode !== 'date' && (
        <div style={styles.time}>
          <Part
            testID="date.hour"
            numbers={HOURS}
            value={value.getHours()}
            onChange={hour => change(date => date.setHours(hour))}
          />
          :
          <Part
            testID="date.minute"
            numbers={MINUTES}
            value={value.getMinutes()}
            onChange={minute => change(date => date.setMinutes(minute))}
          />
        </div>
      )}
    </div>
  )
}

const styles = {
  area: {
    display: 'flex',
    flexDirection: 'column',
    alignItems: 'center',
    overflowY: 'auto',
    paddingBottom: 12,
  },
  time: { display: 'flex', alignItems: 'center', gap: 8 },
  part: {
    height: 44,
    padding: '0 12px',
    border: '1px solid #8888',
    borderRadius: 6,
    background: 'none',
    font: 'inherit',
    fontSize: 17,
  },
} satisfies Record<string, CSSProperties>
