import type { Frame } from './frame'
import { onNotificationOpened } from './noticeRouting'

// A name is looked for where one can begin only: from each letter on, a long link would take seconds.
const PAIR = /(?<![^?&=])([^?&=]+)=([^&]+)/g

/** The pairs of a link's query as they stand; of two with the same name, the later one. */
const getUrlParamsToMap = (address: string): ReadonlyMap<string, string> =>
  new Map(
    Array.from(address.replace(/\s/g, '').matchAll(PAIR), ([, name, value]) => [name!, value!]),
  )

/** Only links that say what they are about, and which one, lead anywhere. */
export function handleOpenURL(frame: Frame, address: string): void {
  const pairs = getUrlParamsToMap(address)
  const PushInfoType = pairs.get('type')
  const InfoKey = pairs.get('id')
  if (PushInfoType && InfoKey) onNotificationOpened(frame, { PushInfoType, InfoKey })
}
