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

/** Screens follow the record itself, so only another customer replaces it, and no logout. */
export const customerSlice: Slice<CustomerState> = {
  reducer: (state = INITIAL, action) =>
    action.type === 'SET_CUSTOMER' && action.data
      ? { customer: action.data as CustomerState['customer'] }
      : state,
}

export const selectCustomer = (root: { readonly customer: CustomerState }) => root.customer.customer
