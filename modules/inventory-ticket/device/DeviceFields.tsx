import { TextField } from '@/app/ui/form/TextField'
import { localStr } from '@/modules/inventory-ticket/texts/texts'
import { withParameter, type DeviceValues } from './deviceValues'
import { GroupTitle } from './GroupTitle'
import { KindRows } from './KindRows'
import { ParameterRow } from './ParameterRow'
import { choicesFor, type ParameterTree } from './parameterTree'

type Props = {
  /** Absent until it has come. */
  readonly tree?: ParameterTree
  readonly values: DeviceValues
  /** In a row whose value is chosen, as long as there is none. */
  readonly hint: string
  readonly onChange: (values: DeviceValues) => void
}

const BASICS = [
  ['name', 'lang_add_device_basic_name'],
  ['number', 'lang_add_device_basic_num'],
  ['place', 'lang_add_device_basic_place'],
] as const

/** All that is written or chosen of a found device. */
export const DeviceFields = ({ tree, values, hint, onChange }: Props) => (
  <>
    <GroupTitle text={localStr('lang_add_device_group_basic')} />
    {BASICS.map(([field, text]) => (
      <TextField
        key={field}
        testID={`device.${field}`}
        isRequired
        label={localStr(text)}
        value={values[field]}
        placeholder={localStr('lang_ticket_filter_input')}
        returnKeyType="done"
        onChangeText={typed => onChange({ ...values, [field]: typed })}
      />
    ))}
    <GroupTitle text={localStr('lang_add_device_group_params')} />
    <KindRows tree={tree} values={values} hint={hint} onChange={onChange} />
    {values.parameters.map(parameter => (
      <ParameterRow
        key={parameter.name}
        parameter={parameter}
        hint={hint}
        choices={tree && choicesFor(tree, values, parameter.name)}
        onChange={value => onChange(withParameter(values, parameter.name, value))}
      />
    ))}
  </>
)
