import { localStr } from '@/modules/inventory-ticket/texts/texts'
import { createRestClient, type ApiResult } from '@/modules/ticket-kit/service/restClient'
import { session } from './session'

/** This module knows the bare host. Some of its calls go to another service, by their whole path. */
export const request = createRestClient({
  session,
  addressOf: (host, path) => host + (path.startsWith('/bff/') ? path : `/bff/zt/rest/${path}`),
  localStr,
  sessionEvent: 'TICKET_INVENTORY_INIT_OK',
})

/** Some calls are done only when their answer says so. */
export async function confirmed(call: Promise<ApiResult>): Promise<ApiResult> {
  const result = await call
  if (result.code !== '0' || result.data === true) return result
  return { code: -1, msg: localStr('lang_scan_result_submit_error_tip') }
}

/** The service of the templates writes its fields with capitals, and success as a number, too. */
type Described<T> = { readonly Code?: string | number; readonly Msg?: string; readonly Data?: T }

export async function described<T>(call: Promise<ApiResult<T>>): Promise<ApiResult<T>> {
  const { code, msg, data, Code, Msg, Data }: ApiResult<T> & Described<T> = await call
  const said = Code ?? code
  return { code: said === 0 ? '0' : said, msg: Msg ?? msg, data: Data ?? data }
}
