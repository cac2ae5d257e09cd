import { recordsOf } from '@/app/core/common/actions'
import type { Thunk } from '@/app/core/common/store'
import { defaultFetch } from '@/app/core/net/networkClient'
import type { HierarchyNode } from '@/app/core/session/commonSlice'
import { customerSet } from '@/app/core/session/customerSlice'
import { secureStore } from '@/app/core/session/secureStore'
import type { CurrentCustomer, CustomerChoice } from '@/app/core/session/secureStoreCustomer'
import { sessionEpoch } from '@/app/core/session/sessionEpoch'
import { HIERARCHY_LIST, hierarchyBody, loadHierarchyListV2 } from './hierarchyActions'

/** Where the customer's hierarchy begins, and where the user may begin in it. */
export function entryPoints(nodes: readonly HierarchyNode[]) {
  const root = nodes.find(node => !node.parentId)
  return {
    RootId: root?.id,
    rootPrivilege: root?.privilege,
    firstNode: nodes.find(node => node.privilege),
  }
}

const toChoice = ({ Id, Name, LogoUrl, TenantId }: CurrentCustomer): CustomerChoice => ({
  id: Id,
  name: Name,
  logo: LogoUrl,
  tenantId: TenantId,
})

/** Requests carry the ids of the stored customer, so a new choice is stored before any is sent. */
async function toCurrent(customer: CustomerChoice | CurrentCustomer) {
  if (!('id' in customer)) return customer
  void secureStore.setCustomerInfo(customer)
  return secureStore.getCustomer()
}

let lastRun = 0

/**
 * Makes a customer current: a row of the selection, or the stored record at the start. Rejects
 * when the hierarchy can't be loaded; the customer is current all the same.
 */
export const setCustomer =
  (customer: CustomerChoice | CurrentCustomer): Thunk<Promise<void>> =>
  async dispatch => {
    const run = (lastRun += 1)
    const session = sessionEpoch()
    // Another customer may be chosen, or the user may log out, while this one loads.
    const isCurrent = () => run === lastRun && session === sessionEpoch()

    const record = await toCurrent(customer)
    if (!record || !isCurrent()) return
    dispatch(customerSet({ ...record, loading: true }))

    const answer = await defaultFetch({
      url: HIERARCHY_LIST,
      verb: 'post',
      body: hierarchyBody(record.Id),
    }).catch(error => {
      const data = { ...record, loading: false, hasFailed: true }
      if (isCurrent()) dispatch(customerSet(data))
      throw error
    })
    if (!isCurrent()) return
    // A customer without an installation has no list either.
    const nodes = recordsOf<HierarchyNode>(answer)
    const points = entryPoints(nodes)
    void secureStore.setCustomerInfo({ ...toChoice(record), ...points })
    dispatch({ type: loadHierarchyListV2.answered.type, data: nodes })
    dispatch(customerSet({ ...record, ...points, loading: false }))
  }
