import { useSelector } from 'react-redux'
import { useAppDispatch } from '@/app/core/common/store'
import { useBusy } from '@/app/core/common/useBusy'
import { isConnected } from '@/app/core/session/reachability'
import { userIdOf } from '@/app/core/session/userRecord'
import type { UserState } from '@/app/core/session/userSlice'
import { TICKET_STATUS_CHANGE } from '@/app/offline/queuedOperation'
import { TICKET_STATUS, TICKET_TYPE, type ServerTicket } from '@/app/offline/records/ticketRecords'
import type { StepTrace } from '@/app/tickets/data/stepEvents'
import { hasScreenLocation } from '@/app/tickets/detail/body/siteDistance'
import { isQueued, isSilent, worksOffline } from '@/app/tickets/detail/newestOrHeld'
import { loadLogs } from '@/app/tickets/detail/threads/threadService'
import type { ShownOrder } from '@/app/tickets/detail/useWorkOrder'
import { useScene } from '@/app/ui/scene/scene'
import { localStr as syncStr } from '@/modules/abnormal-ticket/texts/texts'
import { keepHere } from './keepHere'
import { obstacleTo, type OrderStep } from './orderObstacles'
import { changeOrder, orderWrites, type OrderWrite } from './orderWrites'
import { ask, say, sayDone } from './sayTexts'

/** What an opener hears of a change. */
export type OrderNews = 'finish' | 'delete' | 'create'

export type OrderWork = {
  /** With what the user has entered. */
  readonly order: ServerTicket
  readonly shown: Pick<ShownOrder, 'change' | 'reload'>
  readonly onChanged: (news?: OrderNews) => void
  /** An inspection is saved before it is handed in. */
  readonly save?: () => Promise<boolean>
}

const { submitted, closed } = TICKET_STATUS

/** What leads a work order from one state to the next. */
export function useOrderSteps({ order, shown, onChanged, save }: OrderWork) {
  const dispatch = useAppDispatch()
  const { navigation, showSpinner, hideHud } = useScene()
  const { change, reload } = shown
  const traveller = useSelector((root: { readonly user: UserState }) => root.user)
  const userId = userIdOf(traveller.user)
  const trace: StepTrace = { order, hasScreenLocation: hasScreenLocation(traveller) }
  const { running, run } = useBusy<OrderStep>()
  const { Id: id, TicketType: type, Status: status } = order
  const isInspection = type === TICKET_TYPE.inspection

  /** A log that was written a moment ago counts, too. */
  const countLogs = () =>
    loadLogs(id).then(
      logs => logs.length,
      () => order.Logs?.length ?? 0,
    )

  /** Answers undefined, and says why, when the step can't be taken. */
  async function roadOf(step: OrderStep): Promise<'online' | 'offline' | undefined> {
    const isOffline = await worksOffline(id)
    const facts = {
      isConnected: isConnected(),
      // Where nothing gets through, what follows waits behind it, as without a connection.
      isQueued: isOffline && isConnected() && !isSilent(id) && (await isQueued(id)),
      logCount: step === 'submit' && !isInspection ? await countLogs() : 0,
    }
    const obstacle = obstacleTo(step, order, facts)
    if (obstacle) return void say(obstacle)
    return isOffline ? 'offline' : 'online'
  }
  /** What is refused here often comes from what others have done meanwhile. */
  async function send({ call, news }: OrderWrite): Promise<boolean> {
    const isDone = await dispatch(changeOrder(id, { call: { ...call, trace }, news }))
    if (!isDone) void reload()
    return isDone
  }
  const show = (news: Partial<ServerTicket>) => change(now => ({ ...now, ...news }))
  /** What waits here though there is a connection may be refused, or others have overtaken it. */
  const sayTaken = async (text: string) =>
    sayDone(isConnected() && (await isQueued(id)) ? syncStr('app_sent_later') : text)

  return {
    running,
    run,
    roadOf,
    send,
    trace,

    accept: () =>
      run('accept', async () => {
        if (!(await roadOf('accept')) || !(await send(orderWrites.accept(order)))) return
        show({ IsDJD: false })
        onChanged()
      }),

    async reject() {
      if (!(await roadOf('reject'))) return
      const reject = async () => {
        if (!(await send(orderWrites.reject(order, userId)))) return
        navigation.pop()
        onChanged()
      }
      ask('确认拒单？', '取消', '拒单', () => void run('reject', reject))
    },

    begin: () =>
      run('begin', async () => {
        const begin = orderWrites.begin(order)
        if (!(await roadOf('begin')) || !(await send(begin))) return
        show(begin.news)
        if (status === TICKET_STATUS.notStarted)
          sayDone(isInspection ? '开始执行，请填写作业程序' : '开始执行，请添加工单日志')
        onChanged()
      }),

    submit: () =>
      run('submit', async () => {
        if (!(await roadOf('submit'))) return
        // Behind what has just been saved: that may have had to wait.
        const submit = async () =>
          (await worksOffline(id))
            ? keepHere(id, TICKET_STATUS_CHANGE, submitted)
            : send(orderWrites.submit(order))
        // Behind the spinner, nothing more can be entered.
        if (save) showSpinner()
        const isDone = (!save || (await save())) && (await submit())
        hideHud()
        if (!isDone) return
        show({ Status: submitted })
        await sayTaken('工单提交成功')
        onChanged('finish')
      }),

    async close() {
      const road = await roadOf('close')
      if (!road) return
      const close = async () => {
        const isDone =
          road === 'offline'
            ? await keepHere(id, TICKET_STATUS_CHANGE, {
                status: closed,
                content: order.ChiefOperatorConductResult,
              })
            : await send(orderWrites.close(order))
        if (!isDone) return
        show({ Status: closed })
        await sayTaken('工单已关闭')
        onChanged()
      }
      const question = isInspection
        ? '工单关闭后将无法修改巡检结果，是否关闭'
        : '工单关闭后将无法编辑或添加日志和留言，是否关闭'
      ask(question, '取消', '关闭工单', () => void run('close', close))
    },
  }
}

export type OrderSteps = ReturnType<typeof useOrderSteps>
