import type { Estate } from '../estate/estate'
import type { HierarchyNode } from '../estate/hierarchy'
import { executorsAt } from '../estate/people'
import type { User } from '../estate/users'
import { refuse } from '../feature'

type IdText = number | string

/** An edit leaves out what it may not change. */
export type ChangedForm = {
  readonly id: IdText
  readonly title?: string
  readonly content?: string
  readonly startTime?: string
  readonly endTime?: string
  readonly assets?: readonly { readonly assetId: IdText }[]
  readonly executors?: readonly { readonly userId: IdText }[]
  readonly extensionProperties?: object
}
export type NewForm = Omit<ChangedForm, 'id'> &
  Required<Pick<ChangedForm, 'title' | 'content' | 'startTime' | 'endTime' | 'assets'>> & {
    readonly customerId: IdText
    readonly ticketType: number
    readonly sysClass: string
    /** The alarm that it is made for, or "". */
    readonly ownerId?: IdText
  }

// What a form names by ids; one that does not belong to the customer is refused.

export function chosenPeople(estate: Estate, customerId: number, ids: readonly IdText[]): User[] {
  const chosen = new Set(ids.map(Number))
  const people = executorsAt(estate.users, customerId).filter(({ id }) => chosen.has(id))
  if (people.length < chosen.size) throw refuse(400, 'An executor does not work here.')
  return people
}

export function chosenNodes(
  estate: Estate,
  customerId: number,
  ids: readonly IdText[],
): HierarchyNode[] {
  const chosen = new Set(ids.map(Number))
  const nodes = estate.hierarchy(customerId).filter(({ id }) => chosen.has(id))
  if (nodes.length < chosen.size) throw refuse(400, 'An asset does not stand here.')
  return nodes
}
