import { DateTimePickerAndroid } from '@react-native-community/datetimepicker'
import { useEffect, useEffectEvent } from 'react'
import type { DatePickerProps } from './DatePicker'

export type { DatePickerProps }

export const isPickerDialog = true

type Limits = Pick<DatePickerProps, 'minimum' | 'maximum'>

const ask = (mode: 'date' | 'time', value: Date, { minimum, maximum }: Limits) =>
  new Promise<Date | null>(resolve =>
    DateTimePickerAndroid.open({
      mode,
      value,
      display: 'spinner',
      is24Hour: true,
      minimumDate: minimum,
      maximumDate: maximum,
      onValueChange: (_, date) => resolve(date),
      onDismiss: () => resolve(null),
      onError: () => resolve(null),
    }),
  )

/** Android asks for the day and for the time in two dialogs. */
async function askFor({ mode, value, ...limits }: DatePickerProps): Promise<Date | null> {
  const day = mode === 'time' ? value : await ask('date', value, limits)
  return day && mode !== 'date' ? ask('time', day, limits) : day
}

/** Asks as soon as it is drawn. */
export function DatePicker(props: DatePickerProps) {
  const askNow = useEffectEvent(() => askFor(props))
  const answer = useEffectEvent((date: Date | null) =>
    date ? props.onChange(date) : props.onCancel(),
  )
  useEffect(() => {
    let isOpen = true
    void askNow().then(date => isOpen && answer(date))
    return () => {
      isOpen = false
      void DateTimePickerAndroid.dismiss('date')
      void DateTimePickerAndroid.dismiss('time')
    }
  }, [])
  return null
}
