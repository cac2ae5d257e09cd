import { sameId, type Id } from '@/app/core/common/id'

type Node = { readonly value: Id; readonly label: string }
type Department = Node & { readonly children?: readonly Node[] | null }

/** The departments, each with its systems. */
export type DepartmentTree = readonly Department[]

type Codes = {
  readonly department: Id | null | undefined
  readonly system: Id | null | undefined
}

const labelOf = (nodes: readonly Node[], code: Codes[keyof Codes]) =>
  nodes.findLast(({ value }) => sameId(value, code))?.label ?? '-'

/** What the codes stand for; "-" for an unknown one. A system may belong to any department. */
export const departmentLabels = (tree: DepartmentTree, { department, system }: Codes) => ({
  department: labelOf(tree, department),
  system: labelOf(
    tree.flatMap(({ children }) => children ?? []),
    system,
  ),
})
