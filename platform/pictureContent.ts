import { readAsStringAsync } from 'expo-file-system/legacy'
import { copyPicture } from './copyPicture'
import { fileExists, localAddress, removeFile, temporaryPath } from './files'

let count = 0

/** As Base64 text; null when the picture is no longer there. Rejects when it can't be read now. */
export async function readPicture(address: string): Promise<string | null> {
  if (!(await fileExists(localAddress(address)))) return null
  count += 1
  // What lies in a photo library can be copied, but not read.
  const copy = temporaryPath(`content-${count}`)
  try {
    await copyPicture(address, copy)
    return await readAsStringAsync(copy, { encoding: 'base64' })
  } finally {
    await removeFile(copy)
  }
}
