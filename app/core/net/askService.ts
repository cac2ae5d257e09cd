import { defaultFetch } from './networkClient'

/** For what a screen shows and forgets: it passes no store. */
export const askService = <T>(path: string, body: object): Promise<T> =>
  defaultFetch<T>({ url: `/bff/zt/rest/${path}`, verb: 'post', body })

/** Where there is nothing to list, some answers are empty records. */
export async function askList<T>(path: string, body: object): Promise<readonly T[]> {
  const answer = await askService<unknown>(path, body)
  return Array.isArray(answer) ? answer : []
}
