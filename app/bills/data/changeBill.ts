import type { ApiCallAction } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import type { Thunk } from '@/app/core/common/store'
import { inTime } from '@/app/core/net/inTime'
import { defaultFetch } from '@/app/core/net/networkClient'
import { withoutNulls, type CommandBill, type OperationBill } from './billRecords'
import { selectBills } from './billSlice'
import { getCommandBillById } from './commandRequests'
import { billIn, type HeldBills } from './heldBills'
import { loadOperateBillById } from './operationRequests'
import { readWorkBill, type WorkBill } from './workBill'
import { getJobBillById } from './workRequests'

/** How the bills of one kind are asked for and held. */
export type BillKind<B> = {
  readonly load: (billId: Id) => ApiCallAction
  readonly read: (answer: unknown) => B | undefined
  readonly held: (root: unknown) => HeldBills<B>
  /** What the service would have answered to a write that it has done. */
  readonly answerOf: (bill: B) => unknown
}

const itself = (bill: unknown) => bill

export const commandBills: BillKind<CommandBill> = {
  load: getCommandBillById,
  read: withoutNulls,
  held: root => selectBills(root).command,
  answerOf: itself,
}

export const operationBills: BillKind<OperationBill> = {
  load: loadOperateBillById,
  read: withoutNulls,
  held: root => selectBills(root).operate,
  answerOf: itself,
}

export const workBills: BillKind<WorkBill> = {
  load: getJobBillById,
  read: readWorkBill,
  held: root => selectBills(root).job,
  answerOf: ({ processComplete = false }) => processComplete,
}

/** The user is asked something first, by the form that makes the change. */
export const ASKS = 'asks'

export type BillChange<B> = {
  /** Names the change for as long as it is tried. */
  readonly work: string
  /** The write, made of the bill as it is now; none where the change no longer fits. */
  readonly write: (now: B) => ApiCallAction | typeof ASKS | undefined
  /** Whether a bill holds the change already, which an answer that got lost would have said. */
  readonly isMade: (bill: B) => boolean
}

/** `undue`: a new bill has no place any more beside those that there are. */
export type Outcome = 'done' | 'failed' | 'outdated' | 'asked' | 'undue'

export async function findBill<B>({ load, read }: BillKind<B>, id: Id): Promise<B | undefined> {
  return read(await defaultFetch({ url: load(id).url, verb: 'get' }))
}

/** Of these bills, the one that this user has made: others may have made one at the same time. */
export async function findOwn<B>(
  kind: BillKind<B>,
  ids: readonly (Id | undefined)[],
  isOwn: (bill: B) => boolean,
): Promise<B | undefined> {
  const known = ids.filter(id => id !== undefined)
  // All at once: one after the other, they would take longer on a slow line than a save waits.
  const bills = await Promise.all(known.map(id => findBill(kind, id)))
  return bills.find(bill => bill && isOwn(bill))
}

/** Tells the user why something was not sent. */
export const failedBefore = (error: unknown) => ({ type: 'BILL_CHANGE_FAILURE', error })

/** The bill as it is now; undefined where the service does not say it in time. */
export const loadNow =
  <B>(kind: BillKind<B>, id: Id, tries = 3): Thunk<Promise<B | undefined>> =>
  async (dispatch, getState) => {
    const isLoaded = await inTime(dispatch(kind.load(id))).catch((error: unknown) => {
      dispatch(failedBefore(error))
      return false
    })
    if (!isLoaded) return undefined
    const bills = kind.held(getState())
    if (bills[String(id)]?.status === 'ready') return billIn(bills, id)
    // The page has begun to load it again, as when the app comes back: only the last answer counts.
    // Two saves of one bill would outdo each other for ever.
    return tries > 1 ? dispatch(loadNow(kind, id, tries - 1)) : undefined
  }

/**
 * A save sends the whole bill, and others work on the same one. So the bill is loaded right before, and
 * only the user's own change is laid over it. `tried` names the changes that have failed before: their
 * answers may have got lost, so we first look whether the bill has them.
 */
export const changeBill =
  <B>(
    kind: BillKind<B>,
    id: Id,
    { work, write, isMade }: BillChange<B>,
    tried: Set<string>,
  ): Thunk<Promise<Outcome>> =>
  async dispatch => {
    const now = await dispatch(loadNow(kind, id))
    if (!now) return 'failed'
    const call = write(now)
    if (call === ASKS) return 'asked'
    if (!call) return tried.has(work) && isMade(now) ? 'done' : 'outdated'
    const find = async () => {
      const bill = await findBill(kind, id)
      return bill && isMade(bill) ? kind.answerOf(bill) : undefined
    }
    // Every save of a bill waits for the one before: a late one would bring back its steps.
    if (await dispatch({ ...call, find, work: String(id) })) return 'done'
    tried.add(work)
    return 'failed'
  }
