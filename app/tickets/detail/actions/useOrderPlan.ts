import { useAppDispatch } from '@/app/core/common/store'
import { ticketCache } from '@/app/offline/ticketCache'
import { openExecutorPicker } from '@/app/tickets/create/openExecutorPicker'
import { openTicketForm } from '@/app/tickets/create/openTicketForm'
import type { DispatchedTicket } from '@/app/tickets/data/formRecords'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'
import { askNewest } from '@/app/tickets/detail/loadOrder'
import { openTimeRange } from '@/app/tickets/inspection/time-range/openTimeRange'
import { useScene } from '@/app/ui/scene/scene'
import { dispatchBody } from './dispatchBody'
import { orderWrites } from './orderWrites'
import { ask } from './sayTexts'
import type { OrderSteps, OrderWork } from './useOrderSteps'

type Inputs = Pick<OrderWork, 'shown' | 'onChanged'> & {
  /** As it was loaded. */
  readonly order: ServerTicket
  readonly steps: Pick<OrderSteps, 'roadOf' | 'run' | 'send' | 'trace'>
}

/** Who carries out a work order and when, and what else its creator decides. */
export function useOrderPlan({ order, steps, shown, onChanged }: Inputs) {
  const dispatch = useAppDispatch()
  const { navigation, showSpinner, hideHud } = useScene()
  const { roadOf, run, send, trace } = steps

  const plan = (news: Partial<ServerTicket>, body: Partial<DispatchedTicket>) =>
    run('dispatch', async () => {
      showSpinner()
      // An inspection travels whole: what others have entered since must be in it.
      const now = await askNewest(order.Id)
      const isDone = now !== null && (await send(orderWrites.plan(dispatchBody(now, body), news)))
      hideHud()
      if (!isDone) return
      shown.change(held => ({ ...held, ...news }))
      onChanged()
    })

  return {
    async openExecutors() {
      if (!(await roadOf('dispatch'))) return
      openExecutorPicker(navigation, {
        assetIds: order.Assets?.map(({ HierarchyId }) => HierarchyId) ?? [],
        chosen:
          order.Executors?.map(({ UserId, UserName }) => ({
            userId: UserId,
            userName: UserName,
          })) ?? [],
        onDone(chosen) {
          const Executors = chosen.map(({ userId, userName }) => ({
            UserId: userId,
            UserName: userName,
          }))
          const ExecutorNames = chosen.map(({ userName }) => userName ?? '')
          void plan(
            { Executors, ExecutorNames },
            { Executors: Executors.map(({ UserId }) => ({ UserId })) },
          )
        },
      })
    },

    async openTime() {
      if (!(await roadOf('changeTime'))) return
      const { Status: status, StartTime: startTime, EndTime: endTime } = order
      openTimeRange(navigation, {
        status,
        startTime,
        endTime,
        title: '修改执行时间',
        onChangeDate(StartTime, EndTime) {
          void plan({ StartTime, EndTime }, { StartTime, EndTime })
        },
      })
    },

    async openForm() {
      if (!(await roadOf('edit'))) return
      openTicketForm(navigation, {
        ticket: order,
        onSaved: () => onChanged('create'),
        onDeleted() {
          navigation.pop()
          onChanged('delete')
        },
      })
    },

    async remove() {
      if (!(await roadOf('remove'))) return
      const remove = async () => {
        showSpinner()
        const isDone = await dispatch({ ...orderWrites.remove(order), trace })
        hideHud()
        if (!isDone) return void shown.reload()
        await ticketCache.clearTicket(order.Id)
        navigation.pop()
        onChanged('delete')
      }
      ask('删除当前工单？', '取消', '删除', () => void run('remove', remove))
    },
  }
}

export type OrderPlan = ReturnType<typeof useOrderPlan>
