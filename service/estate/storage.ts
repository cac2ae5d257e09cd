import { extname } from 'node:path'
import { tripCurve } from './assets/deviceCurve'
import { instruction } from './documents'
import type { Estate } from './estate'
import { film } from './film'
import { estatePicture } from './pictures'

const CHECKLIST = `Before switching off a transformer
[ ] Load moved, customer informed
[ ] Switching order at hand, second person on site
[ ] Earthing set and locks ready
`

/** What lies in the storage from the start, by key. */
const DOCUMENTS: Readonly<Record<string, Buffer>> = {
  'guide-transformer.pdf': instruction,
  'checklist-transformer.txt': Buffer.from(CHECKLIST),
  'film-breaker.mp4': film,
}

const TYPES: Readonly<Record<string, string>> = {
  '.pdf': 'application/pdf',
  '.txt': 'text/plain; charset=utf-8',
  '.mp4': 'video/mp4',
}

/** What was uploaded goes first; then what the estate came with. */
export function storedFile({ files }: Estate, key: string) {
  const content = files.get(key) ?? DOCUMENTS[key] ?? estatePicture(key) ?? tripCurve(key)
  return content && { content, type: TYPES[extname(key)] ?? 'image/png' }
}
