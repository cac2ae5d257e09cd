import { createContext, use, useEffect, useEffectEvent, useState } from 'react'
import { useLocalPicture } from '@/platform/localPicture'
import { appPictures } from './pictureCache'
import { isLocalFile } from './storageKeys'

/** A ticket module puts its own cache around its screens. */
export const PicturesContext = createContext(appPictures)

type CachedPicture = {
  /** What to draw, once the picture is on this phone. */
  readonly address?: string
  /** The service has no such picture, or there is not even a name for it. */
  readonly isRefused: boolean
}

type Answer = { readonly key: string | null; readonly address: string | null }

/**
 * Brings the picture of a key onto this phone, for as long as the view is there, and then reports
 * `onLoad`. A file of this phone is its own address.
 */
export function useCachedPicture(name?: string | null, onLoad?: () => void): CachedPicture {
  const pictures = use(PicturesContext)
  const [answer, setAnswer] = useState<Answer>({ key: null, address: null })
  const reportLoad = useEffectEvent(() => void onLoad?.())
  const key = name && !isLocalFile(name) ? name : undefined
  const local = useLocalPicture(key ? undefined : name)
  const shown = key ? pictures.held(key) : local
  // Not the same as held by now: a picture can arrive between a drawing and its effect.
  const isDrawn = useEffectEvent(() => shown !== undefined)

  useEffect(() => {
    if (!key) return
    if (isDrawn()) return reportLoad()
    const leaving = new AbortController()
    void pictures
      .load(key, leaving.signal)
      .catch(error => {
        console.warn('A picture cannot be kept on this phone.', error)
        return null
      })
      .then(address => {
        if (leaving.signal.aborted) return
        setAnswer({ key, address })
        if (address) reportLoad()
      })
    return () => leaving.abort()
  }, [key, pictures])

  return {
    address: shown,
    isRefused: !name || (answer.key === key && answer.address === null),
  }
}
