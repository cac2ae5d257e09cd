import { sameId } from '@/app/core/common/id'
import type { Thunk } from '@/app/core/common/store'
import { selectHierarchy, type CommonState } from '@/app/core/session/commonSlice'
import { selectUser, type UserState } from '@/app/core/session/userSlice'
import { hierarchyBody, loadHierarchyListV2 } from '@/app/login/customers/hierarchyActions'
import { fillTicketForm, getAssetChildren } from '@/app/tickets/data/actions/formActions'
import { selectTickets } from '@/app/tickets/data/slices/ticketSlice'
import { writtenIn, type Written } from './formEdits'
import { startOfForm } from './formStart'
import type { TicketSubject } from './ticketSubject'
import { estimateOf } from './timeEstimate'

type Root = { readonly common: CommonState; readonly user: UserState }

/** Whether the store holds the form of this screen, and not that of one above it. */
export const isInStore =
  (screenId: string): Thunk<boolean> =>
  (_, getState) =>
    selectTickets(getState()).ticketCreate.screenId === screenId

/**
 * Fills the form, and answers its fields; undefined if its screen has closed by then. Loads the hierarchy
 * if it is missing, as after a start without a network: the sites are in it.
 */
export const startForm =
  (
    subject: TicketSubject,
    screenId: string,
    isLeft: () => boolean,
  ): Thunk<Promise<Written | undefined>> =>
  async (dispatch, getState) => {
    const nodes = () => selectHierarchy(getState() as Root)
    const customerId = selectUser(getState() as Root)?.CustomerId ?? 0
    if (nodes().length === 0) await dispatch(loadHierarchyListV2(hierarchyBody(customerId)))
    if (isLeft()) return undefined
    dispatch(fillTicketForm({ ...startOfForm(subject, customerId, nodes()), screenId }))

    const siteId = 'ticket' in subject ? subject.ticket.objectId : undefined
    if (siteId !== undefined && !nodes().some(({ id }) => sameId(id, siteId))) {
      void dispatch(getAssetChildren(siteId))
    }
    const estimate = estimateOf('ticket' in subject ? subject.ticket : undefined)
    return writtenIn(selectTickets(getState()).ticketCreate, estimate)
  }
