import dayjs from 'dayjs'
import { TimeFormatYMDHMS } from '@/app/core/common/commonUtils'
import type {
  ChangedTicket,
  EditedFields,
  EditedTicket,
  NewTicket,
  TicketForm,
  TimeEstimate,
} from '@/app/tickets/data/formRecords'
import { changeable, missingIn } from './formRules'
import { readEstimate, type EstimateText } from './timeEstimate'

type Times = { readonly endTime: string; readonly duration: TimeEstimate }

const serviceTime = (time: string) => dayjs(time).format(TimeFormatYMDHMS)

/** The service forgets what it does not get back, such as a signature. */
const propertiesOf = (
  form: Pick<TicketForm, 'attachments'>,
  duration: TimeEstimate,
  ticket?: EditedTicket,
) => ({
  ...ticket?.extensionProperties,
  duration,
  attachments: form.attachments?.map(({ key, name }) => ({ key, name })),
})

function newTicket(form: TicketForm, { endTime, duration }: Times): NewTicket {
  const { ticketType, assets, executors, content, title, ownerId, customerId } = form
  return {
    ticketType,
    assets,
    startTime: serviceTime(form.startTime),
    endTime,
    executors,
    content,
    sysClass: String(form.sysClass),
    objectId: assets[0]?.locationId,
    objectType: assets[0]?.locationType,
    title,
    ownerId,
    ownerType: ticketType,
    customerId,
    extensionProperties: propertiesOf(form, duration),
  }
}

/** Holds what may be changed of the work order, and nothing else. */
function changedTicket(form: EditedFields, ticket: EditedTicket, times: Times): ChangedTicket {
  const { executors, content, title, assets, startTime } = form
  const may = changeable(form.ticketType, ticket)
  return {
    endTime: times.endTime,
    executors,
    ...(may.content && { content, title }),
    id: ticket.id,
    extensionProperties: propertiesOf(form, times.duration, ticket),
    ...(may.startTime && { startTime: serviceTime(startTime) }),
    ...(may.assets && { assets }),
  }
}

export type Fault =
  | NonNullable<ReturnType<typeof missingIn>>
  | 'lang_ticket_valid_use_time'
  | 'lang_ticket_valid_use_time_format'
  | 'lang_ticket_valid_select_assets'

type Outcome =
  | { readonly fault: Fault; readonly body?: undefined }
  | { readonly fault?: undefined; readonly body: NewTicket | ChangedTicket }

/** What the service gets, or the key of the text that says why the form can't be sent. */
export function bodyOf(form: TicketForm, estimate: EstimateText, ticket?: EditedTicket): Outcome {
  const fault = missingIn(form, changeable(form.ticketType, ticket).content)
  if (fault) return { fault }
  if (!estimate.text.trim()) return { fault: 'lang_ticket_valid_use_time' }
  const times = readEstimate(estimate, form.startTime)
  if (!times) return { fault: 'lang_ticket_valid_use_time_format' }
  if (form.assets.length === 0) return { fault: 'lang_ticket_valid_select_assets' }
  return { body: ticket ? changedTicket(form, ticket, times) : newTicket(form, times) }
}
