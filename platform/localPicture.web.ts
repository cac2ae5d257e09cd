import { useEffect, useState } from 'react'
import { shownAddress } from './files.web'

const isKept = (address?: string | null) => Boolean(address?.startsWith('file:'))

/** What to draw for a picture of this phone. A page can't draw a file that it keeps by its path. */
export function useLocalPicture(address?: string | null): string | undefined {
  const [kept, setKept] = useState({ address: '', shown: '' })
  useEffect(() => {
    if (!address || !isKept(address)) return
    shownAddress(address).then(
      shown => setKept({ address, shown }),
      error => console.warn('A picture of this phone is gone.', error),
    )
  }, [address])
  if (!address) return undefined
  if (!isKept(address)) return address
  return kept.address === address ? kept.shown : undefined
}
