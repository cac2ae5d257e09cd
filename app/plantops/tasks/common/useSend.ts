import { useCallback, useRef } from 'react'
import { useStore } from 'react-redux'
import type { ApiCallAction } from '@/app/core/common/actions'
import { useAppDispatch } from '@/app/core/common/store'
import { reasonOf } from '@/app/core/common/reasonOf'
import { selectError } from '@/app/core/session/errorSlice'
import { localStr } from '@/app/core/texts/localization'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { toast } from '@/app/ui/dialogs/toast'

type ErrorRoot = Parameters<typeof selectError>[0]

/** Makes the change of what the service has now, or says why there is none to send. */
type Prepare = () => Promise<ApiCallAction | string>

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
    async (call: ApiCallAction | Prepare, text?: string): Promise<boolean> => {
      if (isBusy.current) return false
      isBusy.current = true
      const endLoading = toast.showLoading(text)
      const asked = typeof call === 'function' ? await call().catch(reasonOf) : call
      const isDone = typeof asked !== 'string' && (await dispatch(asked))
      isBusy.current = false
      endLoading()
      if (!isDone && !selectError(store.getState())) {
        const why = typeof asked === 'string' && asked
        modalAlert.alert('', why || localStr('app_save_failed'))
      }
      return isDone
    },
    [dispatch, store],
  )
  return { send, isSending: () => isBusy.current }
}
