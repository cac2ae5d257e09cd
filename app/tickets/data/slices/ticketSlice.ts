import { joinStore } from '@/app/core/common/lateSlices'
import { combineSlices } from '@/app/core/common/slices'
import { assetsSelectSlice } from './assetsSelectSlice'
import { customersSlice } from './customersSlice'
import { orderStepsSlice } from './orderStepsSlice'
import { serviceAssetTreeSlice } from './serviceAssetTreeSlice'
import { serviceTicketSlice } from './serviceTicketSlice'
import { ticketCreateSlice } from './ticketCreateSlice'
import { ticketFilterSlice } from './ticketFilterSlice'
import { ticketsSlice } from './ticketListSlice'
import { ticketUsersSlice } from './ticketUsersSlice'

/** In this order: what a failed step means to the lists goes before what it means to the order. */
export const ticketSlice = combineSlices({
  tickets: ticketsSlice,
  steps: orderStepsSlice,
  customers: customersSlice,
  ticketCreate: ticketCreateSlice,
  users: ticketUsersSlice,
  assetsSelect: assetsSelectSlice,
  ticketFilter: ticketFilterSlice,
  serviceTicket: serviceTicketSlice,
  serviceAssetTree: serviceAssetTreeSlice,
})
export type TicketState = ReturnType<typeof ticketSlice.reducer>

/** Screens read the tickets through this, so that the store holds them by then. */
export const selectTickets = joinStore('ticket', ticketSlice)
