import type { ApiCallAction } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import type { Thunk } from '@/app/core/common/store'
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

export type BillChange<B> = {
  /** The write, made of the bill as it is now; none where the change no longer fits. */
  readonly write: (now: B) => ApiCallAction | undefined
  /** Whether a bill holds the change already, which an answer that got lost would have said. */
  readonly isMade: (bill: B) => boolean
}

/** For a change that is nothing but these fields. */
export const holds =
  <B>(fields: Partial<B>) =>
  (bill: B): boolean =>
    (Object.keys(fields) as (keyof B)[]).every(
      field => JSON.stringify(bill[field]) === JSON.stringify(fields[field]),
    )

export type Outcome = 'done' | 'failed' | 'outdated'

export async function findBill<B>({ load, read }: BillKind<B>, id: Id): Promise<B | undefined> {
  return read(await defaultFetch({ url: load(id).url, verb: 'get' }))
}

/**
 * Every save sends the whole bill, on which others work at the same time. So it is loaded right
 * before, and only the user's own change is laid over it.
 */
export const changeBill =
  <B>(kind: BillKind<B>, id: Id, { write, isMade }: BillChange<B>): Thunk<Promise<Outcome>> =>
  async (dispatch, getState) => {
    if (!(await dispatch(kind.load(id)))) return 'failed'
    const now = billIn(kind.held(getState()), id)
    const call = now && write(now)
    if (!call) return 'outdated'
    const find = async () => {
      const bill = await findBill(kind, id)
      return bill && isMade(bill) ? kind.answerOf(bill) : undefined
    }
    return (await dispatch({ ...call, find })) ? 'done' : 'failed'
  }
