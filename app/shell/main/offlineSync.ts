import type { Dispatch, Thunk } from '@/app/core/common/store'
import {
  findTask,
  SYNC_STATUS,
  type OfflineSyncTask,
  type SyncState,
} from '@/app/tickets/data/offline/syncSlice'
import { querySyncTask } from '@/app/tickets/data/offline/syncTasks'
import {
  checkTicketById,
  initSync,
  syncTicketById,
} from '@/app/tickets/data/offline/ticketSyncActions'

type Tasks = readonly OfflineSyncTask[]

type SyncStep =
  | { readonly kind: 'check' | 'upload'; readonly task: OfflineSyncTask }
  | { readonly kind: 'pictures' }
  | null

const waits = (task: OfflineSyncTask) => !task.status

/** One ticket at a time: while one is being checked, the others wait. */
function firstCheck(tasks: Tasks): SyncStep {
  const isChecking = tasks.some(task => task.status === SYNC_STATUS.checking)
  const task = isChecking ? undefined : tasks.find(waits)
  return task ? { kind: 'check', task } : null
}

/** What follows a change of the waiting tasks. */
export function nextSyncStep(before: Tasks, now: Tasks): SyncStep {
  if (now.length === 0) return null
  // A new list, or a task that has left it.
  if (before.length !== now.length) return { kind: 'pictures' }
  const changed = now.find(
    task =>
      task.status !== findTask(before, task)?.status &&
      (waits(task) || task.status === SYNC_STATUS.ready),
  )
  if (!changed) return firstCheck(now)
  return { kind: waits(changed) ? 'check' : 'upload', task: changed }
}

/** No screen takes pictures offline yet, so there are none to send ahead of the tickets. */
const syncUploadImages = (onNothing: () => void, _onUploaded: () => void) => onNothing()

/** Collects the queued changes anew; tasks that are held already keep their status. */
export const startSync = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  const held = () => (getState() as { readonly sync: SyncState }).sync.waitingSyncTickets
  for (;;) {
    const before = held()
    const tasks = await querySyncTask()
    // What the service took meanwhile may be among them, and would be sent twice.
    if (held() === before) return void dispatch(initSync(tasks))
  }
}

/** Takes the next step after each change of the list, until every task is sent or stuck. */
export function processSync(dispatch: Dispatch, userName: string, before: Tasks, now: Tasks): void {
  const take = (step: SyncStep) => {
    if (step?.kind === 'pictures') {
      syncUploadImages(
        () => take(firstCheck(now)),
        () => void dispatch(startSync()),
      )
    } else if (step) {
      const { id, data, isService, rowIds } = step.task
      if (step.kind === 'check') dispatch(checkTicketById(id, userName, isService))
      else void dispatch(syncTicketById(id, data, isService, rowIds))
    }
  }
  take(nextSyncStep(before, now))
}
