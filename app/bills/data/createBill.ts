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
import { billIn } from './heldBills'

/** What the service holds before a new bill is sent. */
export type Before<B> = {
  /** The new bill itself, if an earlier try has arrived. The user may have changed it since. */
  readonly made?: B
  /** The bill that it is made from has not changed, and nobody else has made this one. */
  readonly isDue: boolean
}

/** What the draft of a new bill knows of its tries. */
export type Tries = {
  /** An earlier run of the app has sent it. */
  readonly isResumed: boolean
  /** Settles when the phone has noted that it is sent: should the app end then, its next run knows. */
  readonly untilStored: () => Promise<void>
}

export type Creation<B> = Tries & {
  readonly call: ApiCallAction
  readonly look: () => Promise<Before<B>>
  /** It is made from no other bill: we only look where an earlier try may have arrived. */
  readonly isAlwaysDue?: boolean
}

/**
 * Two people can begin the same bill, and what it is made from can change until it is saved. So the
 * service is asked first. `draft` is where the page that makes the bill finds it, and `change` brings
 * what was entered since an earlier try: without it the page stays with its new bill.
 */
export const createBill =
  <B extends { readonly id?: Id }>(
    kind: BillKind<B>,
    draft: string,
    { call, look, isAlwaysDue, isResumed, untilStored }: Creation<B>,
    change: BillChange<B>,
    tried: Set<string>,
  ): Thunk<Promise<Outcome>> =>
  async (dispatch, getState) => {
    const place = `${draft} made`
    // One that an earlier save has found is there, though what was entered since is not saved yet.
    const found = () => kind.held(getState())[place]?.record
    const asking: Promise<Before<B>> = isAlwaysDue
      ? Promise.resolve({ made: found(), isDue: true })
      : inTime(look())
    const before = await asking.catch((error: unknown) => void dispatch(failedBefore(error)))
    if (!before) return 'failed'
    if (!before.made && !before.isDue) return 'undue'

    let isEarlier = before.made !== undefined
    if (!before.made) {
      const find = async () => {
        const { made } = await look()
        isEarlier ||= made !== undefined
        return made
      }
      await untilStored()
      const asked = { ...call, draft: place, find, isResumed, work: change.work }
      if (!(await dispatch(asked))) return 'failed'
    }
    let made = before.made ?? found()!
    let outcome: Outcome = 'done'
    if (isEarlier && !change.isMade(made)) {
      outcome = await dispatch(changeBill(kind, made.id!, change, tried))
      made = billIn(kind.held(getState()), made.id) ?? made
    }
    if (outcome !== 'failed') dispatch({ type: call.types[1], response: made, draft })
    return outcome
  }
