import dayjs from 'dayjs'
import { DateRow } from '@/app/ui/form/DateRow'
import { TextField } from '@/app/ui/form/TextField'
import { ValueRow } from '@/app/ui/form/ValueRow'
import { useScene } from '@/app/ui/scene/scene'
import { localStr } from '@/modules/inventory-ticket/texts/texts'
import type { Parameter } from './deviceValues'
import { openManyChoices, openOneChoice } from './openChoices'

type Props = {
  readonly parameter: Parameter
  /** What the ledger offers for it; absent until that has come. */
  readonly choices?: readonly string[]
  /** In a row without a value. */
  readonly hint: string
  readonly onChange: (value: readonly string[]) => void
}

const [TYPED, SEVERAL] = [0, 1]

/** One thing that the ledger would like to know of a device. */
export function ParameterRow({ parameter, choices, hint, onChange }: Props) {
  const { navigation } = useScene()
  const { name, inputType, value } = parameter
  const text = value.join(',')
  const row = { label: name, labelNote: localStr('lang_add_device_options') }
  // Dates have no type of their own, only their name.
  if (name.includes('日期')) {
    const date = dayjs(text)
    return (
      <DateRow
        {...row}
        value={text && date.isValid() ? date.toDate() : undefined}
        placeholder={localStr('lang_add_device_row_select')}
        onChange={chosen => onChange([dayjs(chosen).format('YYYY-MM-DD')])}
      />
    )
  }
  if (inputType === TYPED) {
    return (
      <TextField
        {...row}
        value={text}
        placeholder={localStr('lang_ticket_filter_input')}
        onChangeText={typed => onChange(typed ? [typed] : [])}
      />
    )
  }
  const choose = (offered: readonly string[]) =>
    inputType === SEVERAL
      ? openManyChoices(navigation, { name, choices: offered, chosen: value }, onChange)
      : openOneChoice(navigation, { name, choices: offered }, choice => onChange([choice]))
  return (
    <ValueRow
      {...row}
      value={text}
      placeholder={hint}
      onPress={choices && (() => choose(choices))}
    />
  )
}
