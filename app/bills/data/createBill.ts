import type { ApiCallAction } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import type { Thunk } from '@/app/core/common/store'
import { inTime } from '@/app/core/net/inTime'
import {
  changeBill,
  failedBefore,
  type BillChange,
  type BillKind,
  type Outcome,
} from './changeBill'

/** What the service says before a new bill is made. */
export type Before<B> = {
  /** The user's own one: an earlier try has arrived, maybe with other words. */
  readonly made?: B
  /** What it is made from is as the user has read it, and has no such bill of others. */
  readonly isDue: boolean
}

export type Creation<B> = {
  readonly call: ApiCallAction
  readonly look: () => Promise<Before<B>>
}

/**
 * Two people can begin the same bill, and what it is made from can change until it is saved. So the
 * service is asked first. `draft` is where the page that makes the bill finds it, and `change` saves a
 * bill that is there already.
 */
export const createBill =
  <B extends { readonly id?: Id }>(
    kind: BillKind<B>,
    draft: string,
    { call, look }: Creation<B>,
    change: BillChange<B>,
    tried: Set<string>,
  ): Thunk<Promise<Outcome>> =>
  async (dispatch, getState) => {
    const before = await inTime(look()).catch(
      (error: unknown) => void dispatch(failedBefore(error)),
    )
    if (!before) return 'failed'
    if (!before.made && !before.isDue) return 'undue'
    let isFound = before.made !== undefined
    if (before.made) dispatch({ type: call.types[1], response: before.made, draft })
    else {
      const find = async () => {
        const { made } = await look()
        isFound ||= made !== undefined
        return made
      }
      if (!(await dispatch({ ...call, draft, find, work: change.work }))) return 'failed'
    }
    const bill = kind.held(getState())[draft]?.record
    if (!isFound || !bill || change.isMade(bill)) return 'done'
    return dispatch(changeBill(kind, bill.id!, change, tried))
  }
