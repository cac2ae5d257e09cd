/*
 * Builds the large customer's tree once, at import. Order matters: measureTree takes the first
 * node as root and the fourth as panel.
 */
import type { HierarchyNode } from '@/app/core/session/commonSlice'
import { CUSTOMERS, LARGE_CUSTOMER } from '@/service/estate/customers'
import { makeHierarchy } from '@/service/estate/hierarchy'

const customer = CUSTOMERS.find(({ id }) => id === LARGE_CUSTOMER)!

/** 10,000 nodes. Without pictures: no service answers here. */
export const testedNodes: readonly HierarchyNode[] = makeHierarchy(customer).map(node => ({
  ...node,
  iconKey: undefined,
  privilege: true,
}))
