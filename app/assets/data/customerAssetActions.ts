import { load, type AppAction } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'

/** A customer's buildings, with everything that stands in them. */
export const loadCustomerAssets = (customerId: Id) =>
  load({
    types: [
      'ASSET_CUSTOMER_LOAD_REQUEST',
      'ASSET_CUSTOMER_LOAD_SUCCESS',
      'ASSET_CUSTOMER_LOAD_FAILURE',
    ],
    url: `/qoxapi/api/common/buildingtree/${encodeURIComponent(customerId)}/false`,
    data: { customerId },
  })

export const changeBuildingHierarchyExpanded = (
  buildingId: Id,
  isFromScan: boolean,
): AppAction => ({ type: 'BUILDING_EXPANDED_CHANGE', data: { buildingId, isFromScan } })

export const resetCustomerAssets = (data?: unknown): AppAction => ({
  type: 'CUSTOMER_ASSET_RESET',
  data,
})
