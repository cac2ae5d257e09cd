import type { ApiCallAction } from '@/app/core/common/actions'
import type { Held } from '@/app/core/common/heldRecord'
import type { Thunk } from '@/app/core/common/store'
import { inTime } from '@/app/core/net/inTime'
import { selectError, type ErrorState } from '@/app/core/session/errorSlice'
import { localStr } from '@/app/core/texts/localization'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'

/**
 * A node as the service has it now, for a save: others may have changed it since its editor was opened.
 * Undefined where it cannot be had, and the user knows why.
 */
export const newestNode =
  <R>(load: ApiCallAction, heldOf: (root: unknown) => Held<R>): Thunk<Promise<R | undefined>> =>
  async (dispatch, getState) => {
    const isLoaded = await inTime(dispatch(load))
    const { status, record, failure } = heldOf(getState())
    if (isLoaded && status === 'ready' && record) return record
    if (isLoaded) throw new Error('The node is gone.')
    // The screen of the node says it, which lies below the editor. A bare status is said nowhere.
    const isSaid = status !== 'failed' || selectError(getState() as { readonly error: ErrorState })
    if (failure || !isSaid) modalAlert.alert('', failure ?? localStr('lang_unknown_error'))
    return undefined
  }
