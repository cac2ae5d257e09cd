/*
 * Answers two paged searches over the tickets a user may see: one by location, one by asset or
 * owner. Both hand their own test to `search`, which adds the checks on customer, type and state
 * and sorts the result, and then cut one page out with `pageOf`. The totals are counted before the
 * cut, so they cover all matches and not just the page.
 */
import type { FastifyRequest } from 'fastify'
import { bodyOf, ID, NUMBER, numberList, recordList } from '../../bodies'
import { ticketRow, type Ticket } from '../../estate/tickets/ticket'
import { customersAsked, type Feature } from '../../feature'
import { answer } from '../../replies'
import { visibleTickets } from './rights'

const PATH = '/bff/zt/rest/ticket'
type IdText = number | string
/**
 * Types may come as numbers or texts here; `search` turns them into numbers before they are
 * compared.
 */
const TYPES = { type: 'array', items: ID } as const

type Asked = {
  readonly ticketTypes?: readonly IdText[]
  readonly ticketStatus?: readonly number[]
  readonly pageSize: number
}
type SitesAsked = Asked & {
  readonly pageIndex: number
  readonly locations: readonly { readonly locationId: IdText }[]
}
type OwnersAsked = Asked & {
  readonly pageNo: number
  readonly assets?: readonly { readonly assetId: IdText }[]
  readonly owners?: readonly { readonly ownerId: IdText }[]
}

/** Tickets by page, the latest first: those of sites, of devices, or of alarms. */
export const addTicketPages: Feature = (cloud, estate) => {
  const search = (
    request: FastifyRequest<{ Body: Asked }>,
    isMeant: (ticket: Ticket) => boolean,
  ) => {
    // A missing or empty list of states sets no limit. Missing types become an empty list, for
    // which `visibleTickets` uses the types of the ticket tab.
    const { ticketTypes = [], ticketStatus: states = [] } = request.body
    return visibleTickets(estate, request.user, customersAsked(request), ticketTypes.map(Number))
      .filter(ticket => isMeant(ticket))
      .filter(({ ticketState }) => states.length === 0 || states.includes(ticketState))
      .sort((one, other) => other.startTime.localeCompare(one.startTime))
  }
  // Pages count from 1: page 2 with size 20 is `slice(20, 40)`. A page past the end is an empty
  // list.
  const pageOf = (tickets: readonly Ticket[], page: number, size: number) =>
    tickets.slice((page - 1) * size, page * size).map(ticketRow)

  cloud.post<{ Body: SitesAsked }>(
    `${PATH}/appTicketList`,
    {
      schema: bodyOf({
        ticketTypes: TYPES,
        ticketStatus: numberList,
        locations: recordList,
        pageIndex: NUMBER,
        pageSize: NUMBER,
      }),
    },
    request => {
      const { locations, pageIndex, pageSize } = request.body
      // Compared as texts because a ticket holds its `objectId` as text. An empty list of
      // locations matches no ticket.
      const places = new Set(locations.map(({ locationId }) => String(locationId)))
      const tickets = search(request, ({ objectId }) => places.has(objectId))
      const list = pageOf(tickets, pageIndex, pageSize)
      return answer({ list, total: tickets.length, pageSize })
    },
  )

  cloud.post<{ Body: OwnersAsked }>(
    `${PATH}/pageList`,
    {
      schema: bodyOf(
        { pageNo: NUMBER, pageSize: NUMBER },
        {
          ticketTypes: TYPES,
          ticketStatus: numberList,
          assets: recordList,
          owners: recordList,
        },
      ),
    },
    request => {
      const { pageNo, pageSize, assets: devicesAsked, owners: ownersAsked } = request.body
      // A missing list gives an empty set, which matches nothing. With neither assets nor owners
      // in the request, the result is therefore empty and not the full list.
      const devices = new Set(devicesAsked?.map(({ assetId }) => String(assetId)))
      const owners = new Set(ownersAsked?.map(({ ownerId }) => String(ownerId)))
      // One match is enough: the owner, or a single asset among those of the ticket.
      const tickets = search(
        request,
        ({ assets, ownerId }) =>
          owners.has(ownerId) || assets.some(({ assetId }) => devices.has(assetId)),
      )
      const list = pageOf(tickets, pageNo, pageSize)
      // Rounded up so that a last, partly filled page counts: 41 tickets at 20 a page make 3
      // pages, and no tickets make 0.
      const pageTotal = Math.ceil(tickets.length / pageSize)
      return answer({ list, total: tickets.length, current: pageNo, pageTotal })
    },
  )
}
