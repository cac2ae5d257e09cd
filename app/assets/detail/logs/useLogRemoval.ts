/*
 * Turns the wish to delete a log into a dialog: either the objection from the rules, or a question
 * whose confirmation removes the log.
 */
import { useCallback } from 'react'
import type { FieldLog } from '@/app/assets/data/slices/fieldLogSlice'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { useScene } from '@/app/ui/scene/scene'
import { objectionToDeleting, type LogRights } from './fieldLogRules'
import { removeFieldLog } from './fieldLogWrites'

/** Asks before a field log is deleted, and says why where that is not allowed. */
export function useLogRemoval(hierarchyId: Id, rights: LogRights): (log: FieldLog) => void {
  const dispatch = useAppDispatch()
  const { showSpinner, hideHud } = useScene()
  // The function changes with the rights object, so callers need to pass a steady one if their
  // rows are to stay memoized.
  return useCallback(
    log => {
      if (!rights.hasFullLog) return
      const objection = objectionToDeleting(log, rights)
      if (objection) return modalAlert.alert('', objection)
      const remove = async () => {
        showSpinner()
        // The spinner goes away whether the removal succeeds or fails.
        await dispatch(removeFieldLog(hierarchyId, log)).finally(hideHud)
      }
      modalAlert.alert('', '删除这条日志吗？', [
        { text: '取消' },
        { text: '删除', onPress: () => void remove() },
      ])
    },
    [dispatch, showSpinner, hideHud, hierarchyId, rights],
  )
}
