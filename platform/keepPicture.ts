import { copyPicture } from './copyPicture'
import { localAddress } from './files'
import { SMALLER_PICTURES } from './smallerPicture'

let count = 0

/**
 * Makes a copy of the app's own, and answers where. A photo that waits to be sent could otherwise be
 * deleted from the library meanwhile.
 */
export async function keepPicture(address: string): Promise<string> {
  if (localAddress(address).startsWith(SMALLER_PICTURES)) return address
  count += 1
  const path = `${SMALLER_PICTURES}/${Date.now()}-${count}`
  await copyPicture(address, path)
  return path
}
