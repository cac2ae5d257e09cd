import { getBaseUri } from '@/app/core/common/hosts'
import { secureStore } from './secureStore'
import { heldItem } from './secureStoreItems'

/** Fit for the name of a file. */
const nameOf = (host: string): string =>
  host
    .toLowerCase()
    .replace(/^https?:\/\//, '')
    .replace(/[^\w.-]/g, '_')

/** The server that unsent work and drafts belong to: ids mean something else on another one. */
export const workHost = (): string => nameOf(getBaseUri())

const first = heldItem<string>('FIRSTWORKHOST', String)

/**
 * Earlier versions kept work without the name of its server. That work belongs to the server that was
 * set when this version first started.
 */
export async function firstWorkHost(): Promise<string> {
  const known = await first.read()
  if (known !== null) return known
  const host = await new Promise<string>(resolve => secureStore.getOssBucket(resolve))
  void first.write(nameOf(host), nameOf(host))
  return nameOf(host)
}
