import { randomBytes } from 'node:crypto'
import { CUSTOMERS, TENANTS, type Customer } from './customers'
import { addNode, makeHierarchy, type HierarchyNode } from './hierarchy'
import { makeColleagues } from './people'
import type { LedgerValue } from './stocktaking/assetCheck'
import { makeUsers, type User } from './users'

/** Stored pictures and files lie under this path and their key. */
export const STORAGE_PATH = '/ceph/amperio/'

/** What all features share; each adds its own data with `perCustomer`. */
export type Estate = {
  /** When it began, in whole seconds. */
  readonly since: number
  readonly users: User[]
  /** What was uploaded, by storage key. */
  readonly files: Map<string, Buffer>
  /** A new id of 18 digits, which no number holds exactly; the prefix tells what it is for. */
  readonly newId: (prefix: number) => string
  readonly openSession: (user: User) => string
  readonly sessionUser: (token: string) => User | undefined
  readonly endSessions: (matches: (token: string, user: User) => boolean) => void
  /** The installation of one customer; the same nodes at every call. */
  readonly hierarchy: (customerId: number) => readonly HierarchyNode[]
  /** Answers the number of the new device. */
  readonly addDevice: (
    customerId: number,
    device: Pick<HierarchyNode, 'parentId' | 'name' | 'code' | 'iconKey'>,
  ) => number
  /** The state in the ledger, where somebody has set it. */
  readonly deviceStates: Map<number, number>
  /** What the ledger knows of devices that users have added. */
  readonly ledgerValues: Map<number, readonly LedgerValue[]>
}

const ID_LENGTH = 18

/** Fresh data; what the app changes lasts as long as the answer is held. */
export function createEstate(): Estate {
  const sessions = new Map<string, User['id']>()
  const hierarchies = new Map<number, HierarchyNode[]>()
  const counts = new Map<number, number>()
  const users = [...makeUsers(), ...makeColleagues()]
  const userOf = (id: User['id'] | undefined) => users.find(user => user.id === id)

  const customerOf = (customerId: number) => CUSTOMERS.find(({ id }) => id === customerId)
  const hierarchy = (customerId: number) => {
    const customer = customerOf(customerId)
    const nodes = hierarchies.get(customerId) ?? (customer ? makeHierarchy(customer) : [])
    hierarchies.set(customerId, nodes)
    return nodes
  }

  return {
    since: Math.floor(Date.now() / 1000),
    users,
    files: new Map(),
    newId(prefix) {
      const count = (counts.get(prefix) ?? 0) + 1
      counts.set(prefix, count)
      return prefix + String(count).padStart(ID_LENGTH - String(prefix).length, '0')
    },
    openSession(user) {
      const token = randomBytes(24).toString('hex')
      sessions.set(token, user.id)
      return token
    },
    sessionUser: token => userOf(sessions.get(token)),
    endSessions(matches) {
      for (const [token, id] of sessions) {
        const user = userOf(id)
        if (!user || matches(token, user)) sessions.delete(token)
      }
    },
    hierarchy,
    addDevice: (customerId, device) =>
      addNode(hierarchy(customerId), customerOf(customerId)!, { type: 'sb', ...device }),
    deviceStates: new Map(),
    ledgerValues: new Map(),
  }
}

const customerRow = ({ id, tenantId, name }: Customer) => ({
  id,
  tenantId,
  name,
  logo: `logo-${id}`,
})

/** The customers that the user works for, as the service lists them. */
export const customersOf = (user: User) =>
  CUSTOMERS.filter(({ id }) => user.customers.includes(id)).map(customerRow)

export const tenantsOf = (user: User) =>
  TENANTS.map(({ id, name }) => ({
    id,
    name,
    logo: `logo-${id}`,
    customers: customersOf(user).filter(({ tenantId }) => tenantId === id),
  })).filter(({ customers }) => customers.length > 0)
