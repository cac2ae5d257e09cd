import { useCallback } from 'react'
import { useSelector } from 'react-redux'
import { loadPlanningDetail } from '@/app/assets/data/actions/nodeActions'
import { selectAssets } from '@/app/assets/data/assetSlice'
import { heldPlan, type MaintainTask } from '@/app/assets/data/slices/planSlice'
import { useHeldLoad } from '@/app/assets/detail/common/useHeldLoad'
import type { Id } from '@/app/core/common/id'
import { openTicketForm } from '@/app/tickets/create/openTicketForm'
import { openWorkOrder } from '@/app/tickets/detail/openWorkOrder'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { PlanDetailView } from './PlanDetailView'

export type PlanInputs = { readonly pid: Id }

/** One maintenance plan. Each of its tasks leads to its work order, or to a new one. */
export function PlanDetail({ pid, ...screen }: SceneProps & PlanInputs) {
  const { navigation } = screen
  const { status, record: plan } = heldPlan.of(useSelector(selectAssets).plans.planDetail, pid)
  const load = useHeldLoad(
    useCallback(() => loadPlanningDetail(pid), [pid]),
    status,
  )
  const reload = () => void load()

  function open({ TicketId, PlanDateTime }: MaintainTask): void {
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
          <PlanDetailView plan={plan} onOpen={open} />
        </>
      ) : (
        <NoContent status={status} onRetry={reload} />
      )}
    </Screen>
  )
}
