import { createPrivileges } from '@/app/core/session/privilege'

/** What the user may do with work orders. */
export const abnormalPrivilege = createPrivileges({
  TICKET_LIST_FULL: '9101',
  TICKET_MANAGEMENT_FULL: '9111',
  TICKET_MANAGEMENT_VIEW: '9115',
  TICKET_EDIT_FULL: '9121',
  TICKET_ADULT_FULL: '9131',
  OMTicketRead: '10050',
  OMTicketFull: '10049',
  OMTicketExecute: '10052',
})
