import { recordsIn } from '@/app/core/common/actions'
import { sameId, type Id } from '@/app/core/common/id'
import {
  SERVICE_STATUS,
  type ServiceTicketRecord,
} from '@/app/tickets/service/model/serviceRecords'

type User = { readonly id: Id | undefined; readonly mayExecute: boolean }

const { notStarted, executing, submitted, rejected, closed } = SERVICE_STATUS

/** Nobody changes a ticket that is handed in or closed; the others, whoever is concerned with them. */
export function isReadOnly(ticket: ServiceTicketRecord, { id, mayExecute }: User): boolean {
  const people = [ticket.CreateUser, ...recordsIn(ticket, 'ExecuteUsers').map(({ Id }) => Id)]
  const isConcerned = people.some(person => sameId(person, id))
  return !mayExecute || !isConcerned || ticket.Status === submitted || ticket.Status === closed
}

/** What the reviewer has written shows once the ticket has been handed in, until it is closed. */
export const showsRemarks = ({ Status }: ServiceTicketRecord): boolean =>
  Status === submitted || Status === rejected

/** Where a failure has no text, the store holds its bare code, which tells nobody anything. */
export const readableFailure = (message?: string | null): string =>
  message && /\D/.test(message) ? message : ''

export type TaskMark = 'none' | 'number' | 'done' | 'missing'

/** What stands before a task. `isChecked`: the user has tried to hand the ticket in. */
export function markOf(
  status: number | undefined,
  isFilled: boolean,
  isChecked: boolean,
): TaskMark {
  if (status === submitted || status === closed) return 'done'
  if (status === executing || status === rejected) {
    if (isFilled) return 'done'
    return isChecked || status === rejected ? 'missing' : 'number'
  }
  return isFilled ? 'none' : 'number'
}

export const nextStep = (status: number | undefined): 'begin' | 'submit' | undefined => {
  if (status === notStarted) return 'begin'
  return status === executing || status === rejected ? 'submit' : undefined
}
