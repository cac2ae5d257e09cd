import { CUSTOMERS, type Customer } from './customers'
import type { Estate } from './estate'

/** Rows of each customer, made when they are first asked for; all features see and change the same. */
export function perCustomer<T>(make: (estate: Estate, customer: Customer) => T[]) {
  const held = new WeakMap<Estate, Map<number, T[]>>()
  return (estate: Estate, customerId: number): T[] => {
    const rows = held.get(estate) ?? new Map<number, T[]>()
    held.set(estate, rows)
    const customer = CUSTOMERS.find(({ id }) => id === customerId)
    if (!rows.has(customerId)) rows.set(customerId, customer ? make(estate, customer) : [])
    return rows.get(customerId)!
  }
}
