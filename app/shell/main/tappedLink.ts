import { watched } from '@/app/core/common/watched'
import { watchLinks } from '@/platform/links'

/** The last link that was tapped. It waits here while somebody logs in or chooses a customer. */
const tapped = watched<string | null>(null)

/** Called once, when the app starts. */
export const startLinks = (): void => watchLinks(tapped.set)

/** Opens the waiting link and each that follows, until the answer is called. */
export function takeLinks(open: (address: string) => void): () => void {
  const take = () => {
    const address = tapped.get()
    if (!address) return
    tapped.set(null)
    open(address)
  }
  take()
  return tapped.subscribe(take)
}
