import { useCallback, useEffect } from 'react'
import { useSelector } from 'react-redux'
import { useAnswer } from '@/app/core/common/useAnswer'
import { userIdOf } from '@/app/core/session/userRecord'
import { selectUser } from '@/app/core/session/userSlice'
import type { ServiceTicketRecord } from '@/app/tickets/service/model/serviceRecords'
import { unsavedTasks } from '@/app/tickets/service/model/taskDrafts'
import { useScene } from '@/app/ui/scene/scene'

const NONE: ReadonlySet<string> = new Set()

/** The tasks with unsaved entries on this phone, as long as they can be saved. */
export function useUnsavedTasks(
  { Id: ticketId, Content }: ServiceTicketRecord,
  isReadOnly: boolean,
): ReadonlySet<string> {
  const { navigation } = useScene()
  const userId = userIdOf(useSelector(selectUser))
  const ask = useCallback(
    () => unsavedTasks(userId, ticketId, Content),
    [userId, ticketId, Content],
  )
  const { data = NONE, reload } = useAnswer(isReadOnly ? null : ask)
  // Again when the user comes back from a task.
  useEffect(() => navigation.addListener?.('focus', () => void reload()), [navigation, reload])
  return data
}
