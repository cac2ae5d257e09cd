import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import type { ApiResult } from '@/modules/ticket-kit/service/restClient'

/** What the offline store answers, as a result; it has reported its failures already. */
export const kept = <T>(work: Promise<T>): Promise<ApiResult<T>> =>
  work.then(
    data => ({ code: '0', data }),
    () => ({ code: -1, msg: localStr('app_not_kept') }),
  )
