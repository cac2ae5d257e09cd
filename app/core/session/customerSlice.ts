import { reducerOf } from '@/app/core/common/reducerOf'
import { event } from '@/app/core/common/requests'
import type { Slice } from '@/app/core/common/slices'
import type { CurrentCustomer } from './secureStoreCustomer'

/** The current customer; `loading` is true while its hierarchy loads. */
export type CustomerState = {
  readonly customer: Partial<CurrentCustomer> & {
    readonly loading?: boolean
    /** The hierarchy did not load. */
    readonly hasFailed?: boolean
    readonly init?: boolean
  }
}

const INITIAL: CustomerState = { customer: { init: false } }

export const customerSet = event<CustomerState['customer'] | null>('SET_CUSTOMER')

/** Screens follow the record itself, so only another customer replaces it, and no logout. */
export const customerSlice: Slice<CustomerState> = {
  reducer: reducerOf(INITIAL, on => [
    on(customerSet, (state, { data }) => (data ? { customer: data } : state)),
  ]),
}

export const selectCustomer = (root: { readonly customer: CustomerState }) => root.customer.customer
