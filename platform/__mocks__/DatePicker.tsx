import { TextInput } from 'react-native'
import type { DatePickerProps } from '../DatePicker'

export const isPickerDialog = false

/** A field that takes the date as text, such as "2026-07-15 09:30". */
export const DatePicker = ({ value, onChange }: DatePickerProps) => (
  <TextInput
    testID="date.picker"
    value={value.toISOString()}
    onChangeText={text => onChange(new Date(text))}
  />
)
