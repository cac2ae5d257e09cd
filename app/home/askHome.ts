import { defaultFetch } from '@/app/core/net/networkClient'

/** What these screens ask for is shown and forgotten: it passes no store. */
export const askHome = <T>(path: string, body: object): Promise<T> =>
  defaultFetch<T>({ url: `/bff/zt/rest/${path}`, verb: 'post', body })
