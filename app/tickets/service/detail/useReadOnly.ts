import { useSelector } from 'react-redux'
import { modulePrivileges } from '@/app/core/session/modulePrivileges'
import { privilege } from '@/app/core/session/privilege'
import { userIdOf } from '@/app/core/session/userRecord'
import { selectUser } from '@/app/core/session/userSlice'
import type { ServiceTicketRecord } from '@/app/tickets/service/model/serviceRecords'
import { isReadOnly } from './serviceTicketRules'

/** Whether the current user can only look at the ticket. */
export function useReadOnly(ticket: ServiceTicketRecord): boolean {
  const id = userIdOf(useSelector(selectUser))
  const mayExecute = privilege.hasAuth(modulePrivileges.SERVICE_EXECUTE.FULL)
  return isReadOnly(ticket, { id, mayExecute })
}
