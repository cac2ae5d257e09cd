import { fileExists, pathIn, shownAddress } from '@/platform/files'
import { storagePath } from '@/app/core/common/helpers'
import { isConnected, onNetworkReport } from '@/app/core/session/reachability'
import { authHeaders } from './authHeaders'
import { fetchFile } from './fileDownloads'
import { isFileName } from './storageKeys'
import { storedAddress } from './storedAddress'
import { createTurns } from './turns'

/** Where a picture comes from that is not on this phone yet. */
type PictureSource = {
  /** Rejects while the address is not known. */
  readonly addressOf: (key: string) => Promise<string>
  /** The session, for an address that it may be sent to. */
  readonly headers: (url: string) => Promise<Readonly<Record<string, string>>>
  readonly isWorthKeeping?: (bytes: number) => boolean
}

export type PictureCache = {
  /** What to draw for a picture that is known to be here. */
  readonly held: (key: string) => string | undefined
  /** Looks on the phone, then asks the service. Null when it has no such picture, or nobody waits. */
  readonly load: (key: string, signal: AbortSignal) => Promise<string | null>
}

/** By key. Files stay until the app is removed, so each is looked for once. */
const addresses = new Map<string, string>()

/** On a weak connection the first pictures come soon, and other requests get through. */
const inTurn = createTurns(4)

/** After a broken download (ms). The pauses grow: a host may be down for long. */
const FIRST_PAUSE = 1000
const LONGEST_PAUSE = 60_000

/**
 * The next report of a connection or of the storage path, or the end of a pause. Also ends when nobody
 * waits any more.
 */
const nextChance = (signal: AbortSignal, pause?: number) =>
  new Promise<void>(resolve => {
    const end = () => {
      stops.forEach(stop => stop())
      clearTimeout(timer)
      signal.removeEventListener('abort', end)
      resolve()
    }
    const timer = pause && setTimeout(end, pause)
    const stops = [
      onNetworkReport(() => {
        if (isConnected()) end()
      }),
      storagePath.subscribe(end),
    ]
    signal.addEventListener('abort', end)
    if (signal.aborted) end()
  })

/** The pictures of one service. All caches share the files: a key means the same picture everywhere. */
export function createPictureCache(source: PictureSource): PictureCache {
  const { addressOf, headers, isWorthKeeping } = source

  async function fetchPicture(key: string, path: string, signal: AbortSignal) {
    const url = await addressOf(key)
    const request = { url, headers: () => headers(url), path, signal, inTurn, isWorthKeeping }
    return fetchFile({ ...request, neverChanges: true })
  }

  /** Answers whether the picture is on this phone. */
  async function bring(key: string, path: string, signal: AbortSignal): Promise<boolean> {
    let pause = FIRST_PAUSE
    while (!signal.aborted) {
      // Another view, or the day download of a ticket module, may have brought it.
      if (await fileExists(path)) return true
      if (!isConnected()) {
        await nextChance(signal)
        continue
      }
      try {
        return (await fetchPicture(key, path, signal)) === 'kept'
      } catch {
        // The connection was lost on the way, or whoever waited has left.
        if (!signal.aborted) await nextChance(signal, pause)
        pause = Math.min(2 * pause, LONGEST_PAUSE)
      }
    }
    return false
  }

  return {
    held: key => addresses.get(key),
    async load(key, signal) {
      if (!isFileName(key)) return null
      const path = pathIn('media', key)
      if (!(await bring(key, path, signal))) return null
      const address = await shownAddress(path)
      addresses.set(key, address)
      return address
    },
  }
}

/** The pictures that the app's own service keeps. */
export const appPictures = createPictureCache({
  addressOf: storedAddress,
  headers: authHeaders,
})
