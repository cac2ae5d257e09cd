/*
 * Keeps the customers offered by a filter as a list with a single titled group. A request clears
 * the list until its answer arrives, so old customers are not shown meanwhile; a failure just ends
 * the waiting.
 */
import { payloadOf } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import { reducerOf } from '@/app/core/common/reducerOf'
import { commonReducer, type Slice } from '@/app/core/common/slices'
import { getCustomer } from '@/app/tickets/data/actions/filterActions'

type FilterCustomer = { readonly CustomerId: Id; readonly CustomerName: string }

/** A list with one group: what the filter's drawer draws. */
export type CustomersState = {
  /**
   * Null before the first answer, while asking and after a failure; an empty list means the answer
   * held no customers.
   */
  readonly data: readonly (readonly FilterCustomer[])[] | null
  readonly sectionData: readonly string[]
  readonly isFetching: boolean
}

const EMPTY: CustomersState = { data: null, sectionData: [], isFetching: false }

const reducer = reducerOf(EMPTY, on => [
  on(getCustomer.asked, state => ({ ...state, isFetching: true, data: null })),
  on(getCustomer.answered, (_, action) => {
    // A null answer gives no group at all, whereas an empty array gives one group without
    // customers.
    const customers = payloadOf<readonly FilterCustomer[] | null>(action)
    return { data: customers ? [customers] : [], sectionData: ['选择客户'], isFetching: false }
  }),
  on(getCustomer.failed, state => ({ ...state, isFetching: false })),
])

/** The customers by which logbook tickets can be filtered. */
export const customersSlice: Slice<CustomersState> = { reducer: commonReducer(reducer, EMPTY) }
