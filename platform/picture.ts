import { useMemo } from 'react'
import type { ImageURISource } from 'react-native'

/** A source for `Image`: the host gives the picture only to the holder of a session. */
export function usePicture(uri: string, cookie: string): ImageURISource | undefined {
  return useMemo(() => (uri ? { uri, headers: { Cookie: cookie } } : undefined), [uri, cookie])
}
