import type { Id } from '@/app/core/common/id'
import { heldItem, parseRecord } from './secureStoreItems'
import type { CustomerRow } from './userRecord'

/** The customer whose installations the user works on. */
export type CurrentCustomer = {
  readonly Id: Id
  readonly Name?: string
  /** A storage key or an address. */
  readonly LogoUrl?: string
  readonly TenantId?: Id
  readonly RootId?: Id
  readonly rootPrivilege?: unknown
  readonly firstNode?: Readonly<Record<string, unknown>>
}

/** A customer as the service lists it, with what its hierarchy adds. */
export type CustomerChoice = CustomerRow &
  Pick<CurrentCustomer, 'RootId' | 'rootPrivilege' | 'firstNode'>

const current = heldItem<CurrentCustomer>('CurrentCustomer', parseRecord)

const store = (customer: CurrentCustomer) => current.write(customer, JSON.stringify(customer))

/** The current customer, as far as it has been read. */
export const heldCustomer = current.peek

export const customerOperations = {
  getCustomer: current.read,

  /** 0 while no customer is chosen. */
  getCustomerId: async (): Promise<number> => Number((await current.read())?.Id ?? 0),

  getCustomerName: async (): Promise<string | null> => (await current.read())?.Name ?? null,

  setCustomerInfo: (customer: CustomerChoice): Promise<void> =>
    store({
      Id: customer.id,
      Name: customer.name,
      LogoUrl: customer.logo,
      TenantId: customer.tenantId,
      RootId: customer.RootId,
      rootPrivilege: customer.rootPrivilege,
      firstNode: customer.firstNode,
    }),

  setCustomerRootId({ RootId }: Pick<CurrentCustomer, 'RootId'>): void {
    const customer = current.peek()
    if (customer && customer.RootId !== RootId) void store({ ...customer, RootId })
  },

  removeCustomerId: (): Promise<void> =>
    current.remove().catch(() => {
      // Memory has forgotten it, and the next choice overwrites what is stored.
    }),
}
