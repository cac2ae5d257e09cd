/*
 * Shows one maintenance plan from the store and joins it with the work orders that were made for
 * it. The held plan names an asset, the asset's node is what the orders are asked for, and the
 * orders found are filled into the tasks before these are drawn. A press on a task then opens its
 * work order or the form for a new one.
 */
import { useCallback, useMemo } from 'react'
import { useSelector } from 'react-redux'
import { loadPlanningDetail } from '@/app/assets/data/actions/nodeActions'
import { selectAssets } from '@/app/assets/data/assetSlice'
import {
  heldPlan,
  type MaintainTask,
  type MaintenancePlan,
} from '@/app/assets/data/slices/planSlice'
import { useHeldLoad } from '@/app/assets/detail/common/useHeldLoad'
import type { Id } from '@/app/core/common/id'
import { privilege } from '@/app/core/session/privilege'
import { useOnlineFreshness } from '@/app/core/session/useFreshness'
import { useOnlineAnswer } from '@/app/core/session/useOnlineAnswer'
import { openTicketForm } from '@/app/tickets/create/openTicketForm'
import { plannedOrdersAt } from '@/app/tickets/create/plannedOrders'
import { openWorkOrder } from '@/app/tickets/detail/openWorkOrder'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { PlanDetailView } from './PlanDetailView'
import { withOrders } from './planRules'

export type PlanInputs = { readonly pid: Id }

/** Which work orders there are for the plan already; nothing is asked where none may be made. */
function usePlannedOrders(plan: MaintenancePlan | undefined, mayCreate: boolean) {
  // Only the first asset is asked about. Before the plan is held, or when it has no assets, there
  // is no id and so no question.
  const [asset] = plan?.AssetMaintains ?? []
  const id = asset?.HierarchyId
  // Keeps the function the same between renders; it changes only with the right or the node.
  const ask = useMemo(
    () => (mayCreate && id !== undefined ? () => plannedOrdersAt(id) : null),
    [mayCreate, id],
  )
  const { data, status, reload } = useOnlineAnswer(ask)
  useOnlineFreshness(() => ask && reload())
  // Creating waits until this is true, so that a task is not offered a new order while an existing
  // one may still turn up. A failed question counts as settled, too; otherwise the failure would
  // block creating.
  return { orders: data, isKnown: !ask || data !== undefined || status === 'failed' }
}

/** One maintenance plan. Each of its tasks leads to its work order, or to a new one. */
export function PlanDetail({ pid, ...screen }: SceneProps & PlanInputs) {
  const { navigation } = screen
  // Status and record are apart: after a failed load, a plan that is still held stays on the
  // screen under a notice.
  const { status, record: plan } = heldPlan.of(useSelector(selectAssets).plans.planDetail, pid)
  const load = useHeldLoad(
    useCallback(() => loadPlanningDetail(pid), [pid]),
    status,
  )
  const reload = () => void load()
  const mayCreate = privilege.hasAuth('TicketEditPrivilegeCode')
  const { orders, isKnown } = usePlannedOrders(plan, mayCreate)

  function open({ TicketId, PlanDateTime }: MaintainTask): void {
    // The id may come from the service or from withOrders, as the view hands back tasks of the
    // joined plan.
    if (TicketId) openWorkOrder(navigation, { ticketId: String(TicketId) })
    else if (plan) {
      // Who has created a work order goes on with the other plans.
      const onSaved = () => navigation.pop()
      openTicketForm(navigation, { plan, startTime: PlanDateTime, onSaved })
    }
  }
  return (
    <Screen {...screen} title={plan?.Title ?? ''}>
      {plan ? (
        <>
          {status === 'failed' && <FailureNotice onRetry={reload} />}
          <PlanDetailView
            plan={withOrders(plan, orders)}
            mayCreate={mayCreate && isKnown}
            onOpen={open}
          />
        </>
      ) : (
        // An answer without the plan offers a retry, too.
        <NoContent status={status === 'ready' ? 'failed' : status} onRetry={reload} />
      )}
    </Screen>
  )
}
