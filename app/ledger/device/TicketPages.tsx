/*
 * Gives the two ticket tabs of a device, both built on DeviceTickets, which gets the device's
 * inputs, a query and a way to draw a row. The pages differ in the query, the row component and
 * the screen that a press opens; navigation is kept back here for that press.
 */
import { useCallback } from 'react'
import { openTicketDetail } from '@/modules/abnormal-ticket/detail/openTicketDetail'
import { TicketRow } from '@/modules/abnormal-ticket/list/TicketRow'
import type { AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'
import { openTicketDetail as openStocktaking } from '@/modules/inventory-ticket/detail/openTicketDetail'
import { TicketRow as StocktakingRow } from '@/modules/inventory-ticket/list/TicketRow'
import type { InventoryTicket } from '@/modules/inventory-ticket/records/records'
import type { Navigation } from '@/app/ui/scene/scene'
import { DeviceTickets, type DeviceTicketsProps } from './DeviceTickets'

type Props = DeviceTicketsProps & { readonly navigation: Navigation }

// The service takes the types of the first kind as texts, and those of the second as numbers.
const WORK = { ticketTypes: ['2', '9', '10', '4', '6', '15'] }
/**
 * Stands outside the component, so every render hands over the same object.
 */
const STOCKTAKING = { ticketTypes: [12, 11], orderByCreatedTime: true, ticketStatus: [] }

export function WorkPage({ navigation, ...device }: Props) {
  const drawRow = useCallback(
    (ticket: AbnormalTicket) => (
      <TicketRow
        rowData={ticket}
        onRowClick={({ id }) => openTicketDetail(navigation, { ticketId: id })}
      />
    ),
    [navigation],
  )
  return <DeviceTickets {...device} query={WORK} drawRow={drawRow} />
}

export function StocktakingPage({ navigation, ...device }: Props) {
  // Kept until navigation changes, so that DeviceTickets does not get a new function on every
  // render.
  const drawRow = useCallback(
    (ticket: InventoryTicket) => {
      // The row handler below passes on the row alone, so no further argument can be taken for
      // deviceTab. A press on an item hands over its tab as well.
      const open = ({ id }: InventoryTicket, deviceTab?: number) =>
        openStocktaking(navigation, { ticketId: id, deviceTab })
      return (
        <StocktakingRow
          rowData={ticket}
          onRowClick={row => open(row)}
          onInventoryItemClick={open}
        />
      )
    },
    [navigation],
  )
  return <DeviceTickets {...device} query={STOCKTAKING} drawRow={drawRow} />
}
