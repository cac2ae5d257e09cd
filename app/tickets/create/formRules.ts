import type { EditedTicket, TicketForm } from '@/app/tickets/data/formRecords'
import { TICKET_TYPE } from '@/app/offline/records/ticketRecords'

const { planned, alarm, onSite, inspection, diagnosis, behaviour, maintenance } = TICKET_TYPE
const JOBS: readonly number[] = [inspection, maintenance]
const WITH_ATTACHMENTS: readonly number[] = [diagnosis, behaviour, alarm, onSite]
/** The `ticketState` of a work order that nobody has begun. */
const TO_DO = 10

/** What can be changed in the form; without a ticket, a new one is created. */
export function changeable(ticketType: number, ticket?: EditedTicket) {
  const isToDo = ticket?.ticketState === TO_DO
  // The task of a job is a list of items to fill in, and not a text.
  const isJob = ticket !== undefined && JOBS.includes(ticketType)
  return {
    title: !ticket || (!isJob && ticketType !== planned),
    content: !isJob,
    assets: ticketType === onSite,
    startTime: !ticket || isToDo,
    attachments: WITH_ATTACHMENTS.includes(ticketType),
    canDelete: isToDo,
  }
}

export type Changeable = ReturnType<typeof changeable>

/** The key of the text that says what is missing. */
export function missingIn(form: TicketForm, hasContent: boolean) {
  const isUploaded = (form.attachments ?? []).every(({ uri, done }) => !uri || done)
  if (!form.title.trim()) return 'lang_ticket_valid_title'
  if (hasContent && !form.content.trim()) return 'lang_ticket_valid_content'
  if (form.executors.length === 0) return 'lang_create_alarm_ticket_select_executor'
  return isUploaded ? undefined : 'lang_attachment_not_complete'
}
