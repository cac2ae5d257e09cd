/*
 * Loads the building tree of a customer and announces when a building is opened or closed in it,
 * or when the tree is reset.
 */
import type { Id } from '@/app/core/common/id'
import { event, loads } from '@/app/core/common/requests'

/** A customer's buildings, with everything that stands in them. */
export const loadCustomerAssets = loads('ASSET_CUSTOMER_LOAD', (customerId: Id) => ({
  url: `/qoxapi/api/common/buildingtree/${encodeURIComponent(customerId)}/false`,
  data: { customerId },
}))

/**
 * Both values are nested under `data`, so a reducer finds the id one level deeper than the
 * payload.
 */
export const changeBuildingHierarchyExpanded = event(
  'BUILDING_EXPANDED_CHANGE',
  (buildingId: Id, isFromScan: boolean) => ({ data: { buildingId, isFromScan } }),
)

export const resetCustomerAssets = event<unknown>('CUSTOMER_ASSET_RESET')
