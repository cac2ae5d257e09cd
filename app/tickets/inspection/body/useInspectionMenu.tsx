import type { ReactNode } from 'react'
import { isConnected } from '@/app/core/session/reachability'
import { TICKET_STATUS } from '@/app/offline/records/ticketRecords'
import { say } from '@/app/tickets/detail/actions/sayTexts'
import type { OrderPlan } from '@/app/tickets/detail/actions/useOrderPlan'
import { useMenu } from '@/app/ui/dialogs/useMenu'

const { notStarted, executing, awaitingDispatch } = TICKET_STATUS

/** What can be changed of an inspection, as a sheet to draw, and the function that opens it. */
export function useInspectionMenu(
  plan: OrderPlan,
  status?: number,
): readonly [ReactNode, () => void] {
  const [menu, openMenu] = useMenu()
  const rows = [
    {
      title: '修改执行人',
      isShown: status === notStarted || status === executing,
      onPress: () => void plan.openExecutors(),
    },
    {
      title: '修改执行时间',
      isShown: status === notStarted || status === executing || status === awaitingDispatch,
      onPress: () => void plan.openTime(),
    },
    {
      title: '删除工单',
      isShown: status === notStarted || status === awaitingDispatch,
      onPress: () => void plan.remove(),
    },
  ]
  const open = () => {
    if (isConnected()) openMenu(rows.filter(({ isShown }) => isShown))
    else say('当前网络已断开，无法编辑工单')
  }
  return [menu, open]
}
