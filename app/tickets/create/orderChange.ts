import type { Thunk } from '@/app/core/common/store'
import { inTime } from '@/app/core/net/inTime'
import { selectHierarchy, type CommonState } from '@/app/core/session/commonSlice'
import { localStr } from '@/app/core/texts/localization'
import { createTicket } from '@/app/tickets/data/actions/formActions'
import type { EditedTicket, TicketForm } from '@/app/tickets/data/formRecords'
import { isAgreed } from '@/app/tickets/detail/actions/sayTexts'
import { changedParts, clashes, layOver, writtenIn, type Part, type Written } from './formEdits'
import { changeable } from './formRules'
import { startOfEdit } from './formStart'
import { orderNow } from './orderNow'
import { bodyOf, type Fault } from './ticketBody'
import { estimateOf } from './timeEstimate'

/** The form's fields as the work order fills them. */
const writtenOf =
  (ticket: EditedTicket): Thunk<Written> =>
  (_, getState) => {
    const nodes = selectHierarchy(getState() as { readonly common: CommonState })
    return writtenIn(startOfEdit(ticket, nodes), estimateOf(ticket))
  }

/** What can't be changed any more, such as the start of a work order that has begun. */
export const closedParts = (ticket: EditedTicket): readonly Part[] =>
  changeable(ticket.ticketType ?? 0, ticket).startTime ? [] : ['startTime']

type Change = {
  readonly order: EditedTicket
  /** The fields when the form opened, and now. */
  readonly before: Written
  readonly mine: Written
  /** What an earlier try has sent. If the service holds it, that is no change by others. */
  readonly tried?: Written
  readonly form: TicketForm
}

/** Asks whether the user's change may replace a colleague's. */
const askToOverwrite = () =>
  isAgreed(
    localStr('app_order_clash'),
    localStr('app_order_take_theirs'),
    localStr('app_order_overwrite'),
  )

export type Changed =
  | { readonly outcome: 'saved'; readonly startTime: string }
  | { readonly outcome: 'failed'; readonly tried: Written }
  /** Nothing was sent. The form begins anew with the work order as it is `now`. */
  | {
      readonly outcome: 'outdated'
      readonly now: EditedTicket
      readonly before: Written
      readonly mine: Written
      /** The field that is missing now; "closed" for one that can't be changed any more. */
      readonly why?: Fault | 'closed'
    }

/**
 * A save sends the whole order, and others work on the same one. So the order is loaded right before,
 * and only the user's changes are laid over it. Rejects if it does not load: then nothing is sent.
 */
export const changeOrder =
  ({ order, before, mine, tried, form }: Change): Thunk<Promise<Changed>> =>
  async dispatch => {
    const now = await inTime(orderNow(order))
    const present = dispatch(writtenOf(now))
    const beginAnew = (given: readonly Part[], why?: Fault | 'closed'): Changed => ({
      outcome: 'outdated',
      now,
      before: present,
      mine: layOver(present, before, mine, given),
      why,
    })

    const closed = closedParts(now)
    if (changedParts(before, mine).some(part => closed.includes(part))) {
      return beginAnew(closed, 'closed')
    }
    const byOthers = changedParts(tried ?? before, present)
    const clashing = clashes(present, before, mine).filter(part => byOthers.includes(part))
    if (clashing.length > 0 && !(await askToOverwrite())) return beginAnew(clashing)

    const sent = layOver(present, before, mine)
    const { fault, body } = bodyOf({ ...form, ...sent }, sent.estimate, now)
    if (fault) return beginAnew([], fault)
    const isSaved = await dispatch({
      ...createTicket(body, true),
      // One name for all saves of this order: an earlier one must not arrive after this one.
      work: `order ${order.id}`,
      async find() {
        const held = await orderNow(order)
        return changedParts(dispatch(writtenOf(held)), sent).length > 0 ? undefined : held
      },
    })
    return isSaved
      ? { outcome: 'saved', startTime: sent.startTime }
      : { outcome: 'failed', tried: sent }
  }
