/*
 * Describes the hierarchy request. setCustomer sends it on its own with the same address and body,
 * and borrows the success type of loadHierarchyListV2 to publish the nodes.
 */
import { loads } from '@/app/core/common/requests'
import type { Id } from '@/app/core/common/id'

type HierarchyBody = {
  readonly customerId: Id
  readonly treeType: string
  readonly type: number
}

export const HIERARCHY_LIST = '/bff/zt/rest/common/hierarchyListV2'

/** The whole hierarchy of a customer as one list of nodes. */
export const hierarchyBody = (customerId: Id): HierarchyBody => ({
  customerId,
  treeType: 'fmhc',
  type: 1,
})

/**
 * The order counts: request, success, failure.
 */
export const loadHierarchyListV2 = loads(
  ['LOAD_HIERARCHY_LISTREQUEST', 'LOAD_HIERARCHY_LISTSUCCESS', 'LOAD_HIERARCHY_LISTFAILURE'],
  (body: HierarchyBody) => ({
    url: HIERARCHY_LIST,
    body,
    isQuiet: true,
  }),
)
