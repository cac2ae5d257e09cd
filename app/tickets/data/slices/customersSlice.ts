import { payloadOf } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import { commonReducer, type Slice } from '@/app/core/common/slices'

type FilterCustomer = { readonly CustomerId: Id; readonly CustomerName: string }

/** A list with one group: what the filter's drawer draws. */
export type CustomersState = {
  readonly data: readonly (readonly FilterCustomer[])[] | null
  readonly sectionData: readonly string[]
  readonly isFetching: boolean
}

const EMPTY: CustomersState = { data: null, sectionData: [], isFetching: false }

/** The customers by which logbook tickets can be filtered. */
export const customersSlice: Slice<CustomersState> = {
  reducer: commonReducer((state = EMPTY, action) => {
    switch (action.type) {
      case 'CUSTOMER_LOAD_REQUEST':
        return { ...state, isFetching: true, data: null }
      case 'CUSTOMER_LOAD_SUCCESS': {
        const customers = payloadOf<readonly FilterCustomer[] | null>(action)
        return { data: customers ? [customers] : [], sectionData: ['选择客户'], isFetching: false }
      }
      case 'CUSTOMER_LOAD_FAILURE':
        return { ...state, isFetching: false }
      default:
        return state
    }
  }, EMPTY),
}
