import { createTicketMedia } from '@/modules/ticket-kit/media/ticketMedia'
import { inventoryService } from './inventoryService'
import { session } from './session'

export const media = createTicketMedia({ session, upload: inventoryService.upload })
