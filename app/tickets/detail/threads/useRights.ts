import { useSelector } from 'react-redux'
import { privilege } from '@/app/core/session/privilege'
import { selectUser } from '@/app/core/session/userSlice'
import type { Rights } from './threadRules'

/** What the user may do in the threads of a work order that can, or cannot, be worked on now. */
export function useRights(canEdit: boolean): Rights {
  const userName = useSelector(selectUser)?.RealName
  return { userName, canEdit, mayExecute: privilege.hasAuth('TicketExecutePrivilegeCode') }
}
