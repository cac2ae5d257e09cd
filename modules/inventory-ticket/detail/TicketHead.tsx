import { shownTime } from '@/app/ui/format/shownTime'
import type { InventoryTicket } from '@/modules/inventory-ticket/records/records'
import { localStr } from '@/modules/inventory-ticket/texts/texts'
import { TicketHeadCard } from '@/modules/ticket-kit/detail/TicketHeadCard'

export function TicketHead({ ticket }: { readonly ticket: InventoryTicket }) {
  const [from, to] = [ticket.startTime, ticket.endTime].map(time => shownTime(time, 'day'))
  const executors = ticket.executors?.map(({ userName }) => userName).join('、') ?? ''
  return (
    <TicketHeadCard
      title={ticket.title}
      lines={[
        {
          icon: 'icon_date',
          text: `${localStr('lang_ticket_detail_execute_time')}：${from} ~ ${to}`,
        },
        {
          icon: 'icon_person',
          text: `${localStr('lang_ticket_detail_execute_person')}：${executors}`,
        },
      ]}
    />
  )
}
