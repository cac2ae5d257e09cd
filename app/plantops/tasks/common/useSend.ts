import { useCallback, useRef } from 'react'
import { useStore } from 'react-redux'
import type { ApiCallAction } from '@/app/core/common/actions'
import { useAppDispatch } from '@/app/core/common/store'
import { selectError } from '@/app/core/session/errorSlice'
import { localStr } from '@/app/core/texts/localization'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { toast } from '@/app/ui/dialogs/toast'

type ErrorRoot = Parameters<typeof selectError>[0]

/**
 * Sends one change at a time, behind a loading notice, and answers whether the service has taken it.
 * A press that comes meanwhile sends nothing. Where a refusal brings no alert, the user reads here
 * that nothing was saved.
 */
export function useSend() {
  const dispatch = useAppDispatch()
  const store = useStore<ErrorRoot>()
  const isBusy = useRef(false)
  const send = useCallback(
    async (call: ApiCallAction, text?: string): Promise<boolean> => {
      if (isBusy.current) return false
      isBusy.current = true
      const endLoading = toast.showLoading(text)
      const isDone = await dispatch(call)
      isBusy.current = false
      endLoading()
      if (!isDone && !selectError(store.getState())) {
        modalAlert.alert('', localStr('app_save_failed'))
      }
      return isDone
    },
    [dispatch, store],
  )
  return { send, isSending: () => isBusy.current }
}
