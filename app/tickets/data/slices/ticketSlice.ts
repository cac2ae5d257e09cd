import { joinStore } from '@/app/core/common/lateSlices'
import { combineSlices } from '@/app/core/common/slices'
import { assetsSelectSlice } from './assetsSelectSlice'
import { customersSlice } from './customersSlice'
import { ticketLogSlice, ticketMsgSlice } from './draftSlices'
import { serviceAssetTreeSlice } from './serviceAssetTreeSlice'
import { serviceTicketSlice } from './serviceTicketSlice'
import { logListSlice, msgListSlice } from './threadSlices'
import { ticketCreateSlice } from './ticketCreateSlice'
import { ticketDetailSlice } from './ticketDetailSlice'
import { ticketFilterSlice } from './ticketFilterSlice'
import { ticketsSlice } from './ticketListSlice'
import { ticketUsersSlice } from './ticketUsersSlice'

/** In this order: the lists restate failures before the shown work order reads them. */
export const ticketSlice = combineSlices({
  tickets: ticketsSlice,
  ticketLog: ticketLogSlice,
  logList: logListSlice,
  ticket: ticketDetailSlice,
  customers: customersSlice,
  ticketCreate: ticketCreateSlice,
  users: ticketUsersSlice,
  assetsSelect: assetsSelectSlice,
  ticketFilter: ticketFilterSlice,
  msgList: msgListSlice,
  ticketMsg: ticketMsgSlice,
  serviceTicket: serviceTicketSlice,
  serviceAssetTree: serviceAssetTreeSlice,
})
export type TicketState = ReturnType<typeof ticketSlice.reducer>

/** Screens read the tickets through this, so that the store holds them by then. */
export const selectTickets = joinStore('ticket', ticketSlice)
