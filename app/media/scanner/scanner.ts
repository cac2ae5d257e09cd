import { Platform } from 'react-native'
import { watched } from '@/app/core/common/watched'

const REPEAT = 1000
/** How long a camera may take to see again after its page has come back. */
const CAMERA_START = 1500
const ZOOM_AFTER = 5000
/** A fraction of the longest zoom, which is longer on iPhones. */
const NEARER = Platform.OS === 'android' ? 0.2 : 0.07

type ScannerState = {
  /** Codes are taken. */
  readonly isOpen: boolean
  readonly isTorchOn: boolean
  readonly zoom: number
}

/** What all pages that scan codes share. What a code means is theirs. */
export function createScanner() {
  const state = watched<ScannerState>({ isOpen: false, isTorchOn: false, zoom: 0 })
  const change = (news: Partial<ScannerState>) => state.set({ ...state.get(), ...news })
  let last = { code: '', at: -Infinity }
  /** A code that stays in view although it was dealt with: it has opened a page, or was refused. */
  let stays = { code: '', seenAt: -Infinity }
  let zooming: ReturnType<typeof setTimeout> | undefined

  const stopZoom = () => clearTimeout(zooming)
  const resume = () => change({ isOpen: true })

  return {
    state,
    resume,
    pause: () => change({ isOpen: false }),

    /** The page is in front. Who finds no code for a while may be too far away from it. */
    start() {
      resume()
      stays = { code: last.code, seenAt: Date.now() + CAMERA_START }
      stopZoom()
      zooming = setTimeout(() => change({ zoom: NEARER }), ZOOM_AFTER)
    },

    /** The code that was taken last means nothing here, which need not be said again and again. */
    refuse: () => void (stays = { code: last.code, seenAt: last.at }),

    /** Another page lies over this one. */
    cover: () => change({ isOpen: false, isTorchOn: false }),
    end: stopZoom,

    switchTorch: () => change({ isTorchOn: !state.get().isTorchOn }),

    /**
     * Whether to act on a code that the camera reports. It reports each many times a second, and
     * all that it sees at once: the same code counts again after a second.
     */
    takes(code: string, now: number): boolean {
      stopZoom()
      if (!state.get().isOpen) return false
      if (code === stays.code && now - stays.seenAt < REPEAT) {
        stays = { code, seenAt: Math.max(now, stays.seenAt) }
        return false
      }
      if (code === last.code && now - last.at < REPEAT) return false
      last = { code, at: now }
      return true
    },
  }
}
