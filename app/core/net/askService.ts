import { recordsOf } from '@/app/core/common/actions'
import { defaultFetch } from './networkClient'

/** For what a screen shows and forgets: it passes no store. */
export const askService = <T>(path: string, body: object): Promise<T> =>
  defaultFetch<T>({ url: `/bff/zt/rest/${path}`, verb: 'post', body })

/** Where there is nothing to list, some answers are empty records. */
export const askList = async <T extends object>(
  path: string,
  body: object,
): Promise<readonly T[]> => recordsOf(await askService(path, body))
