import { localAddress } from './files'

/** What to draw for a picture of this phone. */
export const useLocalPicture = (address?: string | null): string | undefined =>
  address ? localAddress(address) : undefined
