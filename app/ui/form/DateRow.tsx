import { useState } from 'react'
import { Keyboard } from 'react-native'
import { DateDialog } from './DateDialog'
import { sayDate, type DateMode } from './dates'
import type { RowProps } from './FormRow'
import { ValueRow } from './ValueRow'

type Props = RowProps & {
  readonly mode?: DateMode
  readonly value?: Date
  readonly minimum?: Date
  readonly maximum?: Date
  readonly placeholder?: string
  /** Writes the date in another way than usual. */
  readonly say?: (date: Date) => string
  /** Without it, the row is only read. */
  readonly onChange?: (date: Date) => void
}

/** A row whose value is a day, a time or both. */
export function DateRow({ mode = 'date', value, minimum, maximum, onChange, ...props }: Props) {
  const { say = date => sayDate(date, mode), ...row } = props
  const [isAsking, setAsking] = useState(false)
  const ask = () => {
    Keyboard.dismiss()
    setAsking(true)
  }
  return (
    <>
      <ValueRow {...row} value={value && say(value)} onPress={onChange && ask} />
      {isAsking && (
        <DateDialog
          {...{ mode, value, minimum, maximum }}
          title={row.label}
          onConfirm={date => {
            setAsking(false)
            onChange?.(date)
          }}
          onCancel={() => setAsking(false)}
        />
      )}
    </>
  )
}
