/*
 * Creates, changes and deletes tickets for users with the right to manage their type. The people
 * and nodes named in a form are resolved through `chosenPeople` and `chosenNodes` within the
 * ticket's customer. Changing and deleting start from `findTicket`, so a ticket must be visible
 * before the right to manage it is asked for. What is allowed then depends on its state: deletion
 * before the work starts, changes also during it or after a rejection.
 */
import dayjs from 'dayjs'
import type { Estate } from '../../estate/estate'
import { sitesOf } from '../../estate/hierarchy'
import { newTicketId } from '../../estate/tickets/ids'
import {
  asPerson,
  isoTime,
  note,
  ticketRecord,
  toTicketAsset,
  type Ticket,
} from '../../estate/tickets/ticket'
import { EVENT, STATE } from '../../estate/tickets/ticketCodes'
import { ticketsOf } from '../../estate/tickets/tickets'
import type { User } from '../../estate/users'
import { need, ownCustomer, refuse } from '../../feature'
import { chosenNodes, chosenPeople, type ChangedForm, type NewForm } from '../forms'
import { FAULT, findTicket, needRight } from './rights'

/**
 * Submitted, completed and ignored tickets are closed to changes.
 */
const CHANGEABLE: readonly number[] = [STATE.toDo, STATE.inProgress, STATE.rejected]

/** Making, changing and deleting the tickets of the ticket tab. */
export function ticketForms(estate: Estate) {
  const executorsOf = (customerId: number, executors: NonNullable<ChangedForm['executors']>) =>
    chosenPeople(
      estate,
      customerId,
      executors.map(({ userId }) => userId),
    ).map(asPerson)

  // Pairs each chosen node with its site. A node without an entry in `sites` stands as its own
  // site.
  function assetsOf(customerId: number, assets: NewForm['assets']) {
    const sites = sitesOf(estate.hierarchy(customerId))
    const ids = assets.map(({ assetId }) => assetId)
    return chosenNodes(estate, customerId, ids).map(node =>
      toTicketAsset(node, sites.get(node.id) ?? node),
    )
  }

  return {
    create(user: User, form: NewForm) {
      needRight(user, form.ticketType, 'manage')
      const customerId = ownCustomer(user, form.customerId)
      const assets = assetsOf(customerId, form.assets)
      // The first asset decides the place of the ticket: its location becomes `objectId` and
      // `objectType`, by which visibility is checked later. Without an asset there would be no
      // place, hence the refusal.
      const site = assets[0]
      if (!site) throw refuse(400, 'A ticket is about an asset.')
      const tickets = ticketsOf(estate, customerId)
      const id = newTicketId(estate, customerId)
      const { ticketType, title, content, sysClass, startTime, endTime } = form
      // The ticket is built in full before it is stored, so a refusal while the executors are
      // resolved leaves the list untouched. Its code joins the day and the last four characters of
      // the id: an id ending in 9999, made on 2 March 2026, gives GD2603029999.
      const ticket: Ticket = {
        id,
        customerId,
        ticketType,
        ticketState: STATE.toDo,
        title,
        content,
        sysClass,
        ticketCode: `GD${dayjs().format('YYMMDD')}${id.slice(-4)}`,
        objectId: site.locationId,
        objectType: site.locationType,
        ownerId: String(form.ownerId ?? ''),
        startTime,
        endTime,
        assets,
        ticketLogs: [],
        ticketOperateLogs: [],
        executors: executorsOf(customerId, form.executors ?? []),
        extensionProperties: form.extensionProperties ?? null,
        createUser: user.id,
        createUserName: user.realName,
        createTime: isoTime(dayjs()),
      }
      note(ticket, user, EVENT.created)
      // New tickets go to the front of the customer's list.
      tickets.unshift(ticket)
      return ticketRecord(ticket)
    },

    change(user: User, form: ChangedForm) {
      const ticket = findTicket(estate, user, String(form.id))
      needRight(user, ticket.ticketType, 'manage')
      const { customerId, ticketState, extensionProperties } = ticket
      const isBegun = ticketState !== STATE.toDo
      need(CHANGEABLE.includes(ticketState), ...FAULT.wrongState)
      // Once work has begun, a form with a start time is refused, even if the time is the same.
      // The end time can still move.
      need(!form.startTime || !isBegun, ...FAULT.wrongState)
      const { jobFlow, signInfo } = extensionProperties ?? {}
      // The new values are all worked out before `Object.assign` writes any, so a refused executor
      // or asset leaves the ticket as it was. A field that is not sent keeps its value, while an
      // empty text replaces it. The job and signature held on the ticket win over those in the
      // form, which may be older than what has been saved since.
      Object.assign(ticket, {
        title: form.title ?? ticket.title,
        content: form.content ?? ticket.content,
        startTime: form.startTime ?? ticket.startTime,
        endTime: form.endTime ?? ticket.endTime,
        ...(form.executors && { executors: executorsOf(customerId, form.executors) }),
        ...(form.assets && { assets: assetsOf(customerId, form.assets) }),
        // The form sends the job and the signature along as it once read them.
        ...(form.extensionProperties && {
          extensionProperties: {
            ...form.extensionProperties,
            ...(jobFlow && { jobFlow }),
            ...(signInfo && { signInfo }),
          },
        }),
      })
      note(ticket, user, EVENT.updated)
      return ticketRecord(ticket)
    },

    remove(user: User, id: number | string): void {
      const ticket = findTicket(estate, user, String(id))
      needRight(user, ticket.ticketType, 'manage')
      // Begun work keeps its ticket, and with it the logs and history.
      need(ticket.ticketState === STATE.toDo, ...FAULT.wrongState)
      const tickets = ticketsOf(estate, ticket.customerId)
      // The ticket from `findTicket` is the object in this list, so `indexOf` finds it by
      // identity, and `splice` takes it out of the stored list in place.
      tickets.splice(tickets.indexOf(ticket), 1)
    },
  }
}
