import type { AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'
import { typeLabel } from '@/modules/abnormal-ticket/texts/labels'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { TicketHeadCard } from '@/modules/ticket-kit/detail/TicketHeadCard'
import { periodOf, placesOf } from './ticketLines'

export function TicketHead({ ticket }: { readonly ticket: AbnormalTicket }) {
  const assets = ticket.assets?.map(({ assetName }) => assetName).join(',') ?? ''
  return (
    <TicketHeadCard
      title={ticket.title}
      tag={typeLabel(ticket.ticketType)}
      lines={[
        { text: `${localStr('lang_ticket_detail_assets')}:${assets}` },
        { icon: 'arrow_location', text: placesOf(ticket) },
        { icon: 'icon_date', text: periodOf(ticket) },
        { icon: 'icon_person', text: ticket.executors?.map(({ userName }) => userName).join('、') },
      ]}
    />
  )
}
