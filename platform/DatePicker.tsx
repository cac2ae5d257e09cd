import DateTimePicker from '@react-native-community/datetimepicker'

export type DatePickerProps = {
  readonly mode: 'date' | 'time' | 'datetime'
  /** A mode without days or without hours leaves that part of it as it is. */
  readonly value: Date
  readonly minimum?: Date
  readonly maximum?: Date
  readonly language: 'zh' | 'en'
  readonly isDark: boolean
  /** The colour of what is chosen, where the phone doesn't decide that. */
  readonly accent: string
  readonly onChange: (value: Date) => void
  /** Only a picker that is a dialog of its own can be given up. */
  readonly onCancel: () => void
}

/** On Android the picker is a dialog with buttons of its own; elsewhere it needs one around it. */
export const isPickerDialog = false

/** Places that use the language and count the hours to 24. */
const LOCALES = { zh: 'zh_CN', en: 'en_GB' }

/** The wheels of an iPhone. */
export const DatePicker = ({ mode, value, minimum, maximum, ...props }: DatePickerProps) => (
  <DateTimePicker
    display="spinner"
    mode={mode}
    value={value}
    minimumDate={minimum}
    maximumDate={maximum}
    locale={LOCALES[props.language]}
    themeVariant={props.isDark ? 'dark' : 'light'}
    onValueChange={(_, date) => props.onChange(date)}
  />
)
