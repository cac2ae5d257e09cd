import { load } from '@/app/core/common/actions'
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

export const loadHierarchyListV2 = (body: HierarchyBody) =>
  load({
    types: [
      'LOAD_HIERARCHY_LISTREQUEST',
      'LOAD_HIERARCHY_LISTSUCCESS',
      'LOAD_HIERARCHY_LISTFAILURE',
    ],
    url: HIERARCHY_LIST,
    body,
  })
