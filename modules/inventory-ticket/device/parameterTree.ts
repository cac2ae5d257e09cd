import { recordsIn } from '@/app/core/common/actions'

type Value = {
  readonly ValueName: string
  readonly InputType: number
  /** What can be chosen. */
  readonly ValueText?: readonly string[] | null
}
export type ModelNode = {
  /** Empty for the only model of a type, which needs no choice. */
  readonly Specification: string
  readonly Values?: readonly Value[] | null
}
type TypeNode = { readonly Type: string; readonly Children?: readonly ModelNode[] | null }
type ClassNode = { readonly Class: string; readonly Children?: readonly TypeNode[] | null }

/** The classes of devices, their types and models, and what the ledger asks about each model. */
export type ParameterTree = readonly ClassNode[]

export type Kind = {
  readonly deviceClass: string
  readonly type: string
  readonly model: string
}

export const classesIn = (tree: ParameterTree): readonly string[] => tree.map(({ Class }) => Class)

const typeNodes = (tree: ParameterTree, deviceClass: string) =>
  recordsIn(
    tree.find(({ Class }) => Class === deviceClass),
    'Children',
  )

export const typesIn = (tree: ParameterTree, deviceClass: string): readonly string[] =>
  typeNodes(tree, deviceClass).map(({ Type }) => Type)

export const modelsIn = (
  tree: ParameterTree,
  { deviceClass, type }: Omit<Kind, 'model'>,
): readonly ModelNode[] =>
  recordsIn(
    typeNodes(tree, deviceClass).find(({ Type }) => Type === type),
    'Children',
  )

/** What the ledger offers for a parameter; nothing where the tree no longer knows it. */
export function choicesFor(tree: ParameterTree, kind: Kind, parameter: string): readonly string[] {
  const models = modelsIn(tree, kind)
  const model = kind.model
    ? models.find(({ Specification }) => Specification === kind.model)
    : models[0]
  return (
    recordsIn(model, 'Values').find(({ ValueName }) => ValueName === parameter)?.ValueText ?? []
  )
}
