import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { SESSION_ENDED, type ApiResult } from '@/modules/ticket-kit/service/restClient'
import { localStr } from '@/modules/ticket-kit/texts/kitTexts'

export function sayWhyNot({ code, msg }: ApiResult, unsaid = localStr('lang_network_error')): void {
  // The app says that by itself, and leads to the login.
  if (code === SESSION_ENDED) return
  modalAlert.alert(localStr('lang_alert_title'), msg || unsaid)
}

/**
 * Whether the service or this phone has taken a change. If not, the user reads why: `unsaid` where
 * no reason is given.
 */
export async function succeeds(call: Promise<ApiResult>, unsaid?: string): Promise<boolean> {
  const result = await call.catch((error): ApiResult => {
    console.warn('A change of a ticket failed.', error)
    return { code: -1 }
  })
  if (result.code !== '0') sayWhyNot(result, unsaid)
  return result.code === '0'
}
