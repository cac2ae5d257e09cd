import dayjs from 'dayjs'
import { errorCode, payloadOf, type AppAction } from '@/app/core/common/actions'
import { isRecord } from '@/app/core/common/json'
import { joinStore } from '@/app/core/common/lateSlices'
import { commonReducer, type Slice } from '@/app/core/common/slices'
import { ticketCache } from './ticketCache'

export const SYNC_STATUS = {
  checking: -1,
  ready: 1,
  failed: 2,
  changedByOthers: 3,
  closedOnServer: 4,
} as const

/** Why the service refused a logbook ticket. */
const REFUSALS: Readonly<Record<string, number>> = {
  '050001256009': 5,
  '050001256010': 6,
  '050001256011': 7,
}

export type SyncTarget = { readonly ticketId: string; readonly isService: boolean }
/** An upload names the queue's rows that it carries: more may have been queued when it is answered. */
export type SentChanges = SyncTarget & { readonly rowIds: readonly number[] }

type UploadEntry = { readonly OperationType?: number; readonly [field: string]: unknown }

/** The queued changes of one ticket, on their way to the service. */
export type OfflineSyncTask = {
  readonly id: string
  /** When the ticket was downloaded ("YYYY-MM-DD HH:mm:ss"). */
  readonly beginTime: string | null
  /** What is uploaded. */
  readonly data: readonly UploadEntry[]
  readonly isService: boolean
  /** The queue's row of each entry of `data`. */
  readonly rowIds: readonly number[]
  /** Absent or null: it waits for its check. */
  readonly status?: number | null
}

export type SyncState = {
  readonly waitingSyncTickets: readonly OfflineSyncTask[]
  /** How many tasks ended in a failure, a conflict or a refusal. */
  readonly syncFailCount: number
}

type ServerTicket = {
  readonly Status?: number
  readonly Process?: readonly { readonly Time: string; readonly UserName: string }[] | null
}
type UploadAnswer = readonly { readonly IsSuccess?: boolean; readonly Code?: string }[]

const EMPTY: SyncState = { waitingSyncTickets: [], syncFailCount: 0 }
const CLOSED = 3
const CLOSE_ANYWAY = 8

const countFailed = (tasks: readonly OfflineSyncTask[]) =>
  tasks.filter(task => (task.status ?? 0) > 1).length

const isFor = (action: AppAction) => (task: OfflineSyncTask) => {
  const target = action.data as SyncTarget | undefined
  return task.id === target?.ticketId && task.isService === target.isService
}

function change(
  state: SyncState,
  action: AppAction,
  changed: (task: OfflineSyncTask) => Partial<OfflineSyncTask>,
): SyncState {
  const isTarget = isFor(action)
  if (!state.waitingSyncTickets.some(isTarget)) return state
  const tasks = state.waitingSyncTickets.map(task =>
    isTarget(task) ? { ...task, ...changed(task) } : task,
  )
  return { waitingSyncTickets: tasks, syncFailCount: countFailed(tasks) }
}

function remove(state: SyncState, action: AppAction): SyncState {
  const isTarget = isFor(action)
  const tasks = state.waitingSyncTickets.filter(task => !isTarget(task))
  return { waitingSyncTickets: tasks, syncFailCount: countFailed(tasks) }
}

/** An empty upload would be accepted, and nothing of the work would have been sent. */
const readiness = ({ data }: OfflineSyncTask) => ({
  status: data.length > 0 ? SYNC_STATUS.ready : SYNC_STATUS.failed,
})

/** What the service's copy of the ticket means for the changes that wait here. */
export function judge(
  task: OfflineSyncTask,
  ticket: ServerTicket | null | undefined,
  userName: string,
): Partial<OfflineSyncTask> {
  if (task.isService) return readiness(task)
  if (!isRecord(ticket) || task.data.length === 0) return { status: SYNC_STATUS.failed }
  if (ticket.Status === CLOSED) {
    const last = task.data.findLastIndex(entry => entry.OperationType === CLOSE_ANYWAY)
    if (last < 0) return { status: SYNC_STATUS.closedOnServer }
    return { status: SYNC_STATUS.ready, data: [task.data[last]!], rowIds: [task.rowIds[last]!] }
  }
  const { beginTime } = task
  const byOthers = (ticket.Process ?? []).some(
    ({ Time, UserName }) => beginTime && dayjs(Time).isAfter(beginTime) && UserName !== userName,
  )
  return { status: byOthers ? SYNC_STATUS.changedByOthers : SYNC_STATUS.ready }
}

/** The service may answer an upload with success and still refuse the ticket in it. */
function refusalOf(action: AppAction): string | null {
  if (!(action.data as SyncTarget).isService) return null
  const first = payloadOf<UploadAnswer>(action)?.[0]
  return first && first.IsSuccess !== true ? (first.Code ?? '') : null
}

const refuse = (state: SyncState, action: AppAction, code: string) =>
  change(state, action, task => ({
    status: (task.isService && REFUSALS[code]) || SYNC_STATUS.failed,
  }))

/** The task of the same ticket in another list, where it may have another place. */
export const findTask = (tasks: readonly OfflineSyncTask[], { id, isService }: OfflineSyncTask) =>
  tasks.find(task => task.id === id && task.isService === isService)

function begin(state: SyncState, tasks: readonly OfflineSyncTask[]): SyncState {
  return {
    ...state,
    waitingSyncTickets: tasks.map(task => {
      const held = findTask(state.waitingSyncTickets, task)
      return held ? { ...task, status: held.status } : task
    }),
  }
}

function reducer(state: SyncState = EMPTY, action: AppAction): SyncState {
  switch (action.type) {
    case 'ININT_SYNC':
      return begin(state, action.data as readonly OfflineSyncTask[])
    case 'SYNC_ABORT':
      return EMPTY
    case 'CHECK_TICKET_BY_ID_REQUEST':
      return change(state, action, () => ({ status: SYNC_STATUS.checking }))
    case 'CHECK_TICKET_BY_ID_SUCCESS': {
      const ticket = payloadOf<ServerTicket | null>(action)
      const { userName } = action.data as { userName: string }
      return change(state, action, task => judge(task, ticket, userName))
    }
    case 'CHECK_SERVICE_TICKET':
    case 'SYNC_COVER':
      return change(state, action, readiness)
    case 'CHECK_TICKET_BY_ID_FAILURE':
      return change(state, action, () => ({ status: SYNC_STATUS.failed }))
    case 'SYNC_TICKET_BY_ID_SUCCESS': {
      const refusal = refusalOf(action)
      return refusal === null ? remove(state, action) : refuse(state, action, refusal)
    }
    case 'SYNC_TICKET_BY_ID_FAILURE':
      return refuse(state, action, errorCode(action))
    case 'SYNC_RETRY':
      return change(state, action, () => ({ status: null }))
    case 'SYNC_GIVE_UP':
      return remove(state, action)
    default:
      return state
  }
}

const isFailure = ({ type }: AppAction) =>
  type === 'CHECK_TICKET_BY_ID_FAILURE' || type === 'SYNC_TICKET_BY_ID_FAILURE'

export const syncSlice: Slice<SyncState> = {
  // What one user left waiting must not be sent in the name of the next.
  reducer: commonReducer(reducer, EMPTY),
  // The task shows what happened to it; only a lost connection is worth an alert as well.
  restateError: action =>
    isFailure(action) && errorCode(action)
      ? { ...(action.error as object), Error: undefined }
      : action.error,
  effect(action, state) {
    if (action.type === 'SYNC_GIVE_UP' && state?.waitingSyncTickets.some(isFor(action))) {
      const { ticketId, isService } = action.data as SyncTarget
      void ticketCache.clearTicket(ticketId, isService)
    }
    // Also when its task has left the list meanwhile: what the service has must not be sent again.
    if (action.type === 'SYNC_TICKET_BY_ID_SUCCESS' && refusalOf(action) === null) {
      const { ticketId, isService, rowIds } = action.data as SentChanges
      void ticketCache.clearSentOperations(ticketId, rowIds, isService)
    }
  },
}

joinStore('sync', syncSlice)
