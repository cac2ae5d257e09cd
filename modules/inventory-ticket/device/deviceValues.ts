import { recordsIn } from '@/app/core/common/actions'
import type { InventoryAsset } from '@/modules/inventory-ticket/records/records'
import { modelsIn, type Kind, type ModelNode, type ParameterTree } from './parameterTree'

/** Something that the ledger asks about a device of this model. */
export type Parameter = {
  readonly name: string
  readonly inputType: number
  /** Nothing, one text, or several that were chosen. */
  readonly value: readonly string[]
}

/** What the form of a found device holds, save for its photo. */
export type DeviceValues = Kind & {
  readonly name: string
  readonly number: string
  readonly place: string
  /** False where the type has no models to choose from. */
  readonly needsModel: boolean
  readonly parameters: readonly Parameter[]
}

const parametersOf = (model?: ModelNode): readonly Parameter[] =>
  recordsIn(model, 'Values').map(({ ValueName, InputType }) => ({
    name: ValueName,
    inputType: InputType,
    value: [],
  }))

export const withClass = (values: DeviceValues, deviceClass: string): DeviceValues => ({
  ...values,
  deviceClass,
  type: '',
  model: '',
  needsModel: true,
  parameters: [],
})

export function withType(tree: ParameterTree, values: DeviceValues, type: string): DeviceValues {
  const [first, ...others] = modelsIn(tree, { ...values, type })
  const needsModel = others.length > 0 || !!first?.Specification
  const parameters = needsModel ? [] : parametersOf(first)
  return { ...values, type, model: '', needsModel, parameters }
}

export function withModel(tree: ParameterTree, values: DeviceValues, model: string): DeviceValues {
  const chosen = modelsIn(tree, values).find(({ Specification }) => Specification === model)
  return { ...values, model, needsModel: true, parameters: parametersOf(chosen) }
}

export const withParameter = (
  values: DeviceValues,
  name: string,
  value: readonly string[],
): DeviceValues => ({
  ...values,
  parameters: values.parameters.map(each => (each.name === name ? { ...each, value } : each)),
})

/** What was recorded of a device, or an empty form. */
export function startValues(placeAt = '', device?: InventoryAsset): DeviceValues {
  const check = device?.extensionProperties
  const draft = check?.assetInitData
  const { Class = '', Type = '', Specification = '', LedgerParameters } = draft?.paramsDetail ?? {}
  return {
    name: draft?.name ?? device?.assetName ?? '',
    number: draft?.code ?? check?.assetCode ?? '',
    place: device?.locationName || placeAt,
    deviceClass: Class,
    type: Type,
    model: Specification,
    needsModel: !Type || !!Specification,
    parameters:
      LedgerParameters?.map(({ ValueName, InputType, ValueText }) => ({
        name: ValueName,
        inputType: InputType,
        value: ValueText ?? [],
      })) ?? [],
  }
}

/** A type belongs to its class, a model to its type, and parameters to their model. */
const KIND = ['deviceClass', 'type', 'model', 'needsModel', 'parameters'] as const

/** What the user has entered since the form was filled from a record. */
export function changesIn(start: DeviceValues, values: DeviceValues): Partial<DeviceValues> {
  const isChanged = (field: keyof DeviceValues) =>
    JSON.stringify(values[field]) !== JSON.stringify(start[field])
  const fields = (['name', 'number', 'place'] as const).filter(isChanged)
  const kind = KIND.some(isChanged) ? KIND : []
  return Object.fromEntries([...fields, ...kind].map(field => [field, values[field]]))
}

/** Parameters can be left open. */
export const isComplete = (values: DeviceValues): boolean =>
  [values.name, values.number, values.place, values.deviceClass, values.type].every(text =>
    text.trim(),
  ) &&
  (!values.needsModel || !!values.model)
