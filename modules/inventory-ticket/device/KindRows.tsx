import { ValueRow } from '@/app/ui/form/ValueRow'
import { useScene } from '@/app/ui/scene/scene'
import { localStr } from '@/modules/inventory-ticket/texts/texts'
import { withClass, withModel, withType, type DeviceValues } from './deviceValues'
import { openOneChoice } from './openChoices'
import { classesIn, modelsIn, typesIn, type ParameterTree } from './parameterTree'

type Props = {
  /** Absent until it has come. */
  readonly tree?: ParameterTree
  readonly values: DeviceValues
  /** In a row without a value. */
  readonly hint: string
  readonly onChange: (values: DeviceValues) => void
}

/** What a device is: each choice decides what the next one offers. */
export function KindRows({ tree: loaded, values, hint, onChange }: Props) {
  const { navigation } = useScene()
  const tree = loaded ?? []
  const { deviceClass, type, model, needsModel } = values
  const row = (
    field: 'class' | 'type' | 'model',
    value: string,
    choices: readonly string[],
    next: (choice: string) => DeviceValues,
    isReady = true,
  ) => {
    const name = localStr(`lang_add_device_params_${field}`)
    return (
      <ValueRow
        testID={`device.${field}`}
        isRequired
        label={name}
        value={value}
        placeholder={hint}
        onPress={
          loaded && isReady
            ? () => openOneChoice(navigation, { name, choices }, choice => onChange(next(choice)))
            : undefined
        }
      />
    )
  }
  const types = typesIn(tree, deviceClass)
  const models = modelsIn(tree, values).map(({ Specification }) => Specification)
  return (
    <>
      {row('class', deviceClass, classesIn(tree), choice => withClass(values, choice))}
      {row('type', type, types, choice => withType(tree, values, choice), !!deviceClass)}
      {needsModel && row('model', model, models, choice => withModel(tree, values, choice), !!type)}
    </>
  )
}
