import {
  clearValidateHost,
  getBaseUri,
  setImageHost,
  setValidateHost,
} from '@/app/core/common/hosts'
import { http } from '@/platform/http'

/** Paths are appended to it, so it has no "/" at its end. */
const ADDRESS = /^https?:\/\/[^\s/?#]+(\/[^\s/?#]+)*$/i

/** A mistyped address often swallows what it is sent; the phone itself would wait for minutes. */
const PATIENCE = 15_000

function isHealthy(host: string): Promise<boolean> {
  return new Promise(resolve => {
    const timer = setTimeout(resolve, PATIENCE, false)
    http({ url: `${host}/healthz`, method: 'post' })
      .then(
        ({ status }) => resolve(status === 200),
        () => resolve(false),
      )
      .finally(() => clearTimeout(timer))
  })
}

export type HostTrial = {
  readonly hasPassed: Promise<boolean>
  /** Puts the former host back at once. A trial that has ended stays as it ended. */
  readonly giveUp: () => void
}

/** Points the app at the host, and back at the former one unless it passes the check. */
export function tryHost(host: string): HostTrial {
  if (!ADDRESS.test(host)) return { hasPassed: Promise.resolve(false), giveUp: () => {} }

  const former = getBaseUri()
  let isOpen = true
  const end = (isKept: boolean): boolean => {
    if (!isOpen) return false
    isOpen = false
    clearValidateHost()
    if (!isKept) setImageHost(former)
    return isKept
  }
  setValidateHost(host)
  return { hasPassed: isHealthy(host).then(end), giveUp: () => void end(false) }
}
