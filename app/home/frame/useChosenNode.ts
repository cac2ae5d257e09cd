import { useState } from 'react'
import type { HierarchyNode } from '@/app/core/session/commonSlice'
import type { CustomerState } from '@/app/core/session/customerSlice'

type Customer = CustomerState['customer']

const firstOf = (customer: Customer) => customer.firstNode as HierarchyNode | undefined

/** The place that the page is about: the first that the user may see, until they choose another. */
export function useChosenNode(customer: Customer) {
  const [held, hold] = useState({ customer, node: firstOf(customer) })
  const current = held.customer === customer ? held : { customer, node: firstOf(customer) }
  if (current !== held) hold(current)
  // A node 0 stands for everything.
  const choose = (node: HierarchyNode) => hold({ customer, node: node.id === 0 ? undefined : node })
  return [current.node, choose] as const
}
