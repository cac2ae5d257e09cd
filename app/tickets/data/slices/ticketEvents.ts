import dayjs from 'dayjs'
import type { AppAction } from '@/app/core/common/actions'
import { TimeFormatYMD } from '@/app/core/common/commonUtils'
import { TrackingService } from '@/app/core/common/TrackingService'
import { execute, finish, submitTicket } from '@/app/tickets/data/actions/workOrderActions'
import type { ServerTicket } from '@/app/tickets/data/ticketRecords'

const STATUS_WORDS = ['未开始', '未开始', '执行中', '已完成', '已提交', '待派工']
const TYPE_WORDS = [
  undefined,
  '计划工单',
  '报警工单',
  '随工工单',
  '现场工单',
  '方案工单',
  '巡检工单',
  '抢修工单',
]

/** How every event of a work order describes it. */
const ticketProperties = (ticket: ServerTicket, logCount: number | null) => ({
  workorder_id: ticket.TicketNum,
  workorder_status: STATUS_WORDS[ticket.Status ?? -1],
  workorder_type: TYPE_WORDS[ticket.TicketType ?? -1],
  start_time: ticket.StartTime && dayjs(ticket.StartTime).format(TimeFormatYMD),
  position: ticket.BuildingNames?.join(','),
  logfile_count: logCount ?? 0,
  customer_id: ticket.CustomerId ? String(ticket.CustomerId) : '',
  customer_name: ticket.CustomerName,
})

function minutesOfWork({ ActualStartTime, ActualEndTime }: ServerTicket): number | undefined {
  if (!ActualStartTime || !ActualEndTime) return undefined
  return Math.ceil(dayjs(ActualEndTime).diff(ActualStartTime, 'minute', true))
}

const OUTCOMES: Readonly<Record<string, string>> = {
  [execute.answered.type]: 'App_ExecuteTicket',
  [execute.failed.type]: 'App_ExecuteTicket',
  [submitTicket.answered.type]: 'App_SubmitTicket',
  [submitTicket.failed.type]: 'App_SubmitTicket',
  [finish.answered.type]: 'App_CloseTicket',
}
export const isReported = (action: AppAction): boolean => action.type in OUTCOMES

type Outcome = {
  readonly data: ServerTicket | null
  readonly logCount: number | null
  readonly errorMessage: string | null
}

/** Reports how the execution, the submission or the closing of a work order ended. */
export function reportOutcome(action: AppAction, outcome: Outcome): void {
  const { data, logCount, errorMessage } = outcome
  if (!data) return
  const event = OUTCOMES[action.type]!
  const isSuccess = action.error === undefined
  TrackingService.onTrackEvent(event, {
    ...ticketProperties(data, logCount),
    ...(event !== 'App_CloseTicket' && {
      is_success: isSuccess,
      fail_reason: isSuccess ? '' : errorMessage,
    }),
    ...(event === 'App_SubmitTicket' && { duration: minutesOfWork(data) }),
  })
}
