import { emitAppEvent } from '@/app/core/common/appEvents'
import { watched } from '@/app/core/common/watched'
import { isConnected } from '@/app/core/session/reachability'
import { onNewStoreOwner, storeEpoch } from '../offlineWork'
import { LATE } from './lateRequests'
import type { UploadOutcome } from './uploadTicket'

/** How the unsent work of a ticket gets on. */
export const SYNC_STATUS = {
  waiting: 0,
  syncing: 1,
  failed: 2,
  /** By others: the user decides whose work counts. */
  changed: 3,
  closed: 4,
  gone: 5,
} as const

const STATUS_OF = {
  unsure: SYNC_STATUS.waiting,
  unreached: SYNC_STATUS.failed,
  refused: SYNC_STATUS.failed,
  changed: SYNC_STATUS.changed,
  closed: SYNC_STATUS.closed,
  gone: SYNC_STATUS.gone,
} as const

export type SyncTask = {
  readonly status: number
  /** The changes that the service does not take. */
  readonly refusals: UploadOutcome['refusals']
}
export type SyncState = {
  readonly isRunning: boolean
  /** By ticket. */
  readonly tasks: ReadonlyMap<string, SyncTask>
}

type SyncOptions = {
  /** The tickets that have something for the service, the oldest first. */
  readonly find: () => Promise<readonly string[]>
  readonly upload: (ticketId: string, isForced: boolean) => Promise<UploadOutcome>
  readonly giveUp: (ticketId: string) => Promise<unknown>
}

/** What only did not get through goes on by itself. */
export const needsUser = ({ status, refusals }: SyncTask): boolean =>
  status > SYNC_STATUS.failed || refusals.length > 0

/** How many tickets wait for the user. */
export const countFailed = ({ tasks }: SyncState): number =>
  [...tasks.values()].filter(needsUser).length

/** Brings what was done without a connection to the service, ticket by ticket. */
export function createTicketSync({ find, upload, giveUp }: SyncOptions) {
  const state = watched<SyncState>({ isRunning: false, tasks: new Map() })
  const busy = new Set<string>()
  let isAskedAgain = false
  let retry: ReturnType<typeof setTimeout> | undefined

  // What the last user or customer left behind is nobody's business here.
  onNewStoreOwner(() => change({ tasks: new Map() }))

  const change = (values: Partial<SyncState>) => state.set({ ...state.get(), ...values })
  function setTask(ticketId: string, status: number | null, refusals: SyncTask['refusals'] = []) {
    const tasks = new Map(state.get().tasks)
    if (status === null) tasks.delete(ticketId)
    else tasks.set(ticketId, { status, refusals })
    change({ tasks })
  }

  /** `isForced` puts the user's work over that of others. A ticket that is being sent goes on. */
  async function syncTicket(ticketId: string, isForced = false): Promise<void> {
    if (busy.has(ticketId)) return
    busy.add(ticketId)
    setTask(ticketId, SYNC_STATUS.syncing)
    const began = storeEpoch()
    const { state: end, refusals } = await upload(ticketId, isForced).catch(error => {
      console.warn('The work on a ticket could not be sent.', ticketId, error)
      return { state: 'unreached', refusals: [] } as const
    })
    busy.delete(ticketId)
    // The user may have given it up meanwhile, or left.
    if (!state.get().tasks.has(ticketId)) return
    const isOver = end === 'sent' || began !== storeEpoch()
    setTask(ticketId, isOver ? null : STATUS_OF[end], refusals)
    if (end === 'unsure' || end === 'unreached') startLater()
    if (end === 'sent') emitAppEvent('dataChanged')
  }

  async function syncAll(): Promise<void> {
    const began = storeEpoch()
    const found = await find()
    const { tasks } = state.get()
    const waiting = { status: SYNC_STATUS.waiting, refusals: [] }
    change({ tasks: new Map(found.map(id => [id, (busy.has(id) && tasks.get(id)) || waiting])) })
    for (const ticketId of found) {
      if (!isConnected() || began !== storeEpoch()) return
      await syncTicket(ticketId)
    }
  }

  /** Sends all that waits. While that is under way, what has come since is sent behind it. */
  async function start(): Promise<void> {
    isAskedAgain = true
    if (state.get().isRunning || !isConnected()) return
    clearTimeout(retry)
    change({ isRunning: true })
    try {
      while (isAskedAgain && isConnected()) {
        isAskedAgain = false
        await syncAll()
      }
    } catch (error) {
      console.warn('The offline work could not be read.', error)
    }
    change({ isRunning: false })
  }

  /** A weak connection comes back without a word. */
  function startLater() {
    clearTimeout(retry)
    retry = setTimeout(() => void start(), LATE)
  }

  return {
    state,
    start,
    syncTicket,
    /** The user's work on the ticket is lost. */
    async giveUp(ticketId: string): Promise<void> {
      await giveUp(ticketId)
      setTask(ticketId, null)
      emitAppEvent('dataChanged')
    },
  }
}
