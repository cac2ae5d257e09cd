import { lazy, Suspense } from 'react'
import type { DatePickerProps } from './DatePicker'

export type { DatePickerProps }

export const isPickerDialog = false

/** Its code comes with the first dialog that asks for a date. */
const Calendar = lazy(() => import('./webCalendar'))

export const DatePicker = (props: DatePickerProps) => (
  <Suspense fallback={<div style={{ height: props.mode === 'time' ? 44 : 344 }} />}>
    <Calendar {...props} />
  </Suspense>
)
