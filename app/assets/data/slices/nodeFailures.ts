import type { AppAction } from '@/app/core/common/actions'
import { failureTable } from '@/app/core/common/failureTable'
import { isKind, type Request } from '@/app/core/common/requests'
import type { Slice } from '@/app/core/common/slices'
import { alertOf } from '@/app/core/session/errorSlice'
import { localStr } from '@/app/core/texts/localization'
import { NO_RIGHT } from '@/app/offline/ticketFailures'

const NO_ASSET_RIGHT = { code: '040000307009', text: '无查看资产权限，联系管理员' }

/** An alarm still leads to its node when that has been deleted. */
export const NODE_GONE = { '404': { screen: localStr('app_node_gone') } }

/** The screen says these in place of the node, and no alert does. */
export const nodeFailures = failureTable({
  ...NODE_GONE,
  [NO_RIGHT.code]: { screen: NO_RIGHT.text },
  [NO_ASSET_RIGHT.code]: { screen: NO_ASSET_RIGHT.text },
})

const saveFailures = failureTable({
  [NO_RIGHT.code]: { alert: NO_RIGHT.text },
  [NO_ASSET_RIGHT.code]: { alert: NO_ASSET_RIGHT.text },
})

/** Why a node was not changed, in words: a bare status would show as a number, or not at all. */
export function refusalOf(action: AppAction): string {
  const alert = alertOf(action) ?? localStr('lang_unknown_error')
  return alert === '404' ? localStr('app_node_gone') : alert
}

/** A refused save leaves the node on the screen, and an alert says why. */
export const withSaveFailures = <S>(
  slice: Slice<S>,
  save: Pick<Request, 'failed'>,
  failures = saveFailures,
): Slice<S> => ({
  ...slice,
  restateError(action, state) {
    if (isKind(action, save.failed))
      return refusalOf({ ...action, error: failures.restate(action) })
    return slice.restateError ? slice.restateError(action, state) : action.error
  },
})
