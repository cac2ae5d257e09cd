import { dayIn } from '@/app/assets/edit/ledger/days'
import type { DeviceModels, ModelProperty } from '@/app/assets/data/deviceModels'
import type { DeviceLedgerRecord } from '@/app/assets/data/ledgerRecords'
import { NODE_TYPE } from '@/app/assets/data/nodeRecords'
import {
  named,
  parametersOf,
  type DeviceReply,
  type LedgerParameter,
} from '@/app/assets/data/slices/deviceRecord'
import { listIn, recordsIn } from '@/app/core/common/actions'

const MADE = '生产日期'
const FRAME = '壳架电流'
const CURRENT = '额定电流'
const VOLTAGE = '额定电压'
/** The catalogue calls a transformer's capacity "额定容量"; ledgers have it under this name. */
const CAPACITY = '额定电容'

type Rating = typeof FRAME | typeof CURRENT | typeof VOLTAGE | typeof CAPACITY
const NO_RATINGS = { [FRAME]: null, [CURRENT]: null, [VOLTAGE]: null, [CAPACITY]: null }

/** They say what the device is, and mean nothing without each other. */
export const KIND_FIELDS = ['general', 'type', 'model', FRAME, CURRENT, VOLTAGE, CAPACITY] as const

/** What the form of a device holds; null where nothing is entered. A model can have an empty name. */
export type DeviceValues = Readonly<Record<Rating, string | null>> & {
  readonly name: string
  readonly factory: string | null
  readonly createDate: string | null
  /** The class of the device, such as all moulded-case breakers. */
  readonly general: string | null
  readonly type: string | null
  readonly model: string | null
}

function ratingOf({ Name }: LedgerParameter): Rating | undefined {
  if (Name.startsWith(FRAME)) return FRAME
  return ([CURRENT, VOLTAGE, CAPACITY] as const).find(rating => rating === Name)
}

/** `name` is what its screen calls it. */
export function startValues(name: string, device: DeviceReply): DeviceValues {
  const parameters = parametersOf(device)
  const first = (parameter?: LedgerParameter) => listIn(parameter, 'Values')[0] ?? null
  const ratings = parameters.flatMap(parameter => {
    const rating = ratingOf(parameter)
    return rating ? [[rating, first(parameter)]] : []
  })
  return {
    name: device.Name ?? name,
    factory: device.Factory ?? null,
    createDate: dayIn(first(parameters.findLast(({ Name }) => Name === MADE))),
    general: device.Class ?? null,
    type: device.DeviceType ?? null,
    model: device.Specification ?? null,
    ...NO_RATINGS,
    ...Object.fromEntries(ratings),
  }
}

type Chosen = Pick<DeviceValues, 'general' | 'type'>

export const typesFor = (models: DeviceModels, { general }: Pick<Chosen, 'general'>) =>
  recordsIn(
    recordsIn(models, 'DeviceClassDtos').find(({ Name }) => Name === general),
    'DeviceTypes',
  )

export const modelsFor = (models: DeviceModels, chosen: Chosen) =>
  recordsIn(
    typesFor(models, chosen).find(({ Name }) => Name === chosen.type),
    'Specifications',
  )

/** The rated values belong to one model: another choice above them empties them. */
export const withClass = (general: string) => ({ ...NO_RATINGS, general, type: null, model: null })
export const withModel = (model: string) => ({ ...NO_RATINGS, model })

export function withType(models: DeviceModels, { general }: DeviceValues, type: string) {
  const [only, ...others] = modelsFor(models, { general, type })
  return { ...NO_RATINGS, type, model: only && others.length === 0 ? (only.Name ?? '') : null }
}

type Sought = readonly [rating: Rating, isIt: (name: string) => boolean]

const isNamed = (sought: string) => (name: string) => name.trim() === sought
const RATED: readonly Sought[] = [
  [CURRENT, isNamed(CURRENT)],
  [VOLTAGE, isNamed(VOLTAGE)],
]
const SOUGHT: Readonly<Record<string, readonly Sought[]>> = {
  塑壳断路器及负荷开关: [[FRAME, name => name.startsWith(FRAME)]],
  框架断路器及负荷开关: RATED,
  中压断路器和接触器: RATED,
  变压器: [[CAPACITY, name => name === '额定容量']],
}

/** A rated value that the chosen model has, with what the catalogue says of it. */
export type RatingField = { readonly rating: Rating; readonly property: ModelProperty }

export function ratingFields(models: DeviceModels, values: DeviceValues): readonly RatingField[] {
  if (!values.general || !values.type || values.model === null) return []
  const offered = modelsFor(models, values)
  const model =
    offered.length === 1 ? offered[0] : offered.find(({ Name }) => Name === values.model)
  return (SOUGHT[values.general] ?? []).flatMap(([rating, isIt]) => {
    const property = named(recordsIn(model, 'Properties')).find(({ Name }) => isIt(Name))
    return property ? [{ rating, property }] : []
  })
}

export const isComplete = ({ name, factory, createDate, general, type, model }: DeviceValues) =>
  Boolean(name.trim() && factory && createDate && general && type) && model !== null

/** Of a model that the catalogue does not know, the ledger keeps the rated values that it has. */
function ratingParameters(models: DeviceModels, values: DeviceValues, device: DeviceReply) {
  const fields = ratingFields(models, values)
  const isSameModel =
    values.general === device.Class &&
    values.type === device.DeviceType &&
    values.model === device.Specification
  if (fields.length === 0 && isSameModel) {
    return parametersOf(device).filter(ratingOf)
  }
  return fields.flatMap(({ rating, property }) => {
    const value = values[rating]
    return value ? [{ ...property, Name: rating, Values: [value] }] : []
  })
}

/** What is saved of a complete form. */
export const deviceRecord = (
  models: DeviceModels,
  values: DeviceValues,
  device: DeviceReply,
): DeviceLedgerRecord => ({
  IsAsset: true,
  Factory: values.factory ?? '',
  Name: values.name.trim(),
  Class: values.general ?? '',
  JoinType: 9,
  Type: NODE_TYPE.device,
  DeviceType: values.type ?? '',
  Specification: values.model ?? '',
  LedgerParameters: [
    {
      IsUploaded: false,
      Name: MADE,
      ParameterType: 0,
      Values: [values.createDate ?? ''],
      ValueType: 0,
    },
    ...ratingParameters(models, values, device),
  ],
})
