import type { Id } from '@/app/core/common/id'
import type { ApiRequest } from '@/app/core/net/networkClient'
import { loadCustomers, loadTenants } from '@/app/core/session/userRequests'
import type { CustomerRow } from '@/app/core/session/userRecord'

/** A row of either list: a tenant, or a customer of the chosen one. */
export type ListRow = CustomerRow

/** The list that the user wants to see. */
export type Query = {
  /** Null: the tenants themselves. */
  readonly tenantId: Id | null
  /** Missing after a pull, which asks for everything. */
  readonly filter?: string
  /** Milliseconds until it is sent; a newer query takes its place. Missing: the list is known. */
  readonly sendAfter?: number
}

const TYPING_PAUSE = 500

export const isTenant = (row: ListRow): boolean => !row.tenantId

/** Somebody who comes with a tenant sees its customers at once, all others choose one first. */
export const startTenant = (tenants: readonly ListRow[], tenantId?: Id | null): Id | null =>
  tenants.find(({ id }) => String(id) === String(tenantId))?.id ?? null

/** The tenants are known from the login; the customers of one are asked for. */
export const opened = (tenantId: Id | null): Query => ({
  tenantId,
  filter: '',
  sendAfter: tenantId === null ? undefined : 0,
})

export const searched = ({ tenantId }: Query, filter?: string): Query => ({
  tenantId,
  filter,
  sendAfter: TYPING_PAUSE,
})

export function requestOf({ tenantId, filter }: Pick<Query, 'tenantId' | 'filter'>): ApiRequest {
  const { url, body } = tenantId === null ? loadTenants(filter) : loadCustomers(tenantId, filter)
  return { url, verb: 'post', body }
}
