import { payloadOf, type AppAction } from '@/app/core/common/actions'
import { heldRecord, type Held } from '@/app/core/common/heldRecord'
import { sameId, type Id } from '@/app/core/common/id'
import { isKind, type Kind, type Request } from '@/app/core/common/requests'
import type { Reducer, Slice } from '@/app/core/common/slices'
import { restoreBillInit } from './olderRequests'

type Bill = { readonly id?: Id }
type AboutBill = { readonly billId: Id }

/** Each bill by its id. The one that a page has created is there under the page's `draft`, too. */
export type HeldBills<B> = Readonly<Record<string, Held<B>>>

type Options<B> = {
  readonly load: Pick<Request<never, AboutBill>, 'asked' | 'answered' | 'failed'>
  readonly read: (payload: unknown) => B | undefined
  /** Writes that are answered with the bill. */
  readonly saves: readonly Pick<Request, 'answered'>[]
  /** What other answers change in the bill that their `billId` names. */
  readonly change?: Reducer<B>
}

/**
 * The bills of one kind. Several can be open at once, and nothing of one may show in the other: what
 * they say is switched.
 */
export function heldBills<B extends Bill>({
  load,
  read,
  saves,
  change,
}: Options<B>): Slice<HeldBills<B>> {
  const one = heldRecord(load, { idOf: ({ billId }) => billId, read }).slice.reducer
  const saved: readonly Kind[] = saves.map(({ answered }) => answered)
  // An answer to an earlier load that is still under way would bring back how the bill was.
  const now = (record: B): Held<B> => ({ id: record.id, status: 'ready', record })

  function changed(state: HeldBills<B>, action: AppAction): HeldBills<B> {
    const id = String(action.billId)
    const before = state[id]?.record
    const after = before && change?.(before, action)
    return after && after !== before ? { ...state, [id]: now(after) } : state
  }

  return {
    reducer(state = {}, action) {
      if (isKind(action, restoreBillInit)) return {}
      if (isKind(action, load.asked, load.answered, load.failed)) {
        const id = String(action.billId)
        return { ...state, [id]: one(state[id], action) }
      }
      if (!isKind(action, ...saved)) return changed(state, action)
      const bill = read(payloadOf(action))
      // Whoever saved it has to hear that nobody knows what the service holds now.
      if (bill?.id === undefined) throw new Error('The service has answered no bill.')
      const { draft } = action
      const created = typeof draft === 'string' ? { [draft]: now(bill) } : undefined
      return { ...state, ...created, [String(bill.id)]: now(bill) }
    },
  }
}

export const billIn = <B>(bills: HeldBills<B>, id: Id | undefined): B | undefined => {
  const { record, id: heldId } = bills[String(id)] ?? {}
  return sameId(id, heldId) ? record : undefined
}
