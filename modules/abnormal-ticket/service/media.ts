import { createTicketMedia } from '@/modules/ticket-kit/media/ticketMedia'
import { session } from './session'
import { ticketService } from './ticketService'

export const media = createTicketMedia({ session, upload: ticketService.upload })
