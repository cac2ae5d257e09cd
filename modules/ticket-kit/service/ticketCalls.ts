import type { TicketPicture } from '@/app/media/pictures/ticketPicture'
import type { Workload } from '@/modules/ticket-kit/editors/ExecutorRow'
import type { TicketExecutor } from '@/modules/ticket-kit/records/records'
import type { ModuleSession } from './moduleSession'
import type { createRestClient } from './restClient'

/** The new times, or the new executors. The start can change until the work begins. */
export type TicketEdit =
  | { readonly executors: readonly TicketExecutor[] }
  | { readonly endTime?: string; readonly startTime?: string }

export type LogBody = {
  /** The ticket's id. */
  readonly id: string
  /** For the change of a log. */
  readonly logId?: string
  readonly content: string
  readonly pictures: readonly Required<Pick<TicketPicture, 'key' | 'name'>>[]
}

/** What both ticket modules ask the service for; `T` is the module's ticket. */
export const ticketCalls = <T>(
  request: ReturnType<typeof createRestClient>,
  session: ModuleSession,
) => ({
  detail: (id: string) => request<T>('ticket/detail', { id }),
  start: (id: string) => {
    const { userId, userName } = session.current()
    return request('ticket/start', { id, userId, userName })
  },
  submit: (id: string) => request('ticket/submit', { id }),
  approve: (id: string) => request('ticket/accept', { id }),
  edit: (id: string, edit: TicketEdit) => request('ticket/update', { id, ...edit }),
  ignore: (id: string) => request('ticket/ignore', { id }),
  saveLog: (log: LogBody) => request(log.logId ? 'ticket/editLog' : 'ticket/addLog', log),
  deleteLog: (id: string, logId: string) => request('ticket/removeLog', { id, logId }),
  /** `content` is the file as Base64 text. */
  upload: (content: string, name: string) =>
    request<{ readonly key: string }>('document/upload', { content, name }),
  /** How much work each of them has. */
  workloads: (userIds: readonly number[]) =>
    request<readonly Workload[]>('ticket/executorDetailList', { userIds }),
})
