import { authHeaders } from '@/app/media/cache/authHeaders'
import { fetchFile } from '@/app/media/cache/fileDownloads'
import { getBaseUri } from '@/app/core/common/hosts'
import { fileExists, readText, removeFile, writeText } from '@/platform/files'

/** A file of the service that stays on this phone once it has been opened. */
export type KeptFile = {
  readonly url: string
  readonly path: string
  /** The storage key, where another file can have the same path. */
  readonly key?: string
}

type OnProgress = (written: number, total: number) => void

/** What the addresses of files and documents begin with. */
export const filesApi = (): string => `${getBaseUri()}/qoxapi/api/`

/** Where the service hands out a stored file by its key. */
export const downloadAddress = (key: string, api = filesApi()): string =>
  `${api}common/file/download/${encodeURIComponent(key)}`

/** Beside a file, this tells whose it is. */
const notePath = (path: string) => `${path}.storage-key`

/** A file without a note is taken to be the right one. */
export async function isKept({ path, key }: KeptFile): Promise<boolean> {
  if (!(await fileExists(path))) return false
  const note = key === undefined ? null : await readText(notePath(path))
  return note === null || note === key
}

/** Rejects when the file did not come, or the service refused it. */
export async function download(
  { url, path, key }: KeptFile,
  onProgress?: OnProgress,
  signal?: AbortSignal,
) {
  /** The former file goes first: whatever breaks off here, no note stands beside another's file. */
  async function beforeKept() {
    if (key === undefined) return
    await removeFile(path)
    await writeText(notePath(path), key)
  }
  const headers = () => authHeaders(url)
  const outcome = await fetchFile({ url, path, headers, onProgress, signal, beforeKept })
  if (outcome === 'refused') throw new Error('The service has refused the file.')
}

/** Only the first time asks the service. */
export async function keep(file: KeptFile): Promise<void> {
  if (!(await isKept(file))) await download(file)
}
