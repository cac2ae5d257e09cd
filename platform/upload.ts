import { copyPicture } from './copyPicture'
import { fileExists, localAddress, removeFile, temporaryPath } from './files'
import { sendRequest } from './sendRequest'

type FormFile = { readonly uri: string; readonly fileName: string; readonly type: string }

export type FormPart =
  | { readonly name: string; readonly value: string }
  | { readonly name: string; readonly file: FormFile }

export type Upload = {
  readonly url: string
  readonly headers?: Readonly<Record<string, string>>
  readonly parts: readonly FormPart[]
  readonly onProgress?: (sent: number, total: number) => void
  readonly signal?: AbortSignal
}

export type UploadReply = { readonly status: number; readonly text: string }

let copyCount = 0

/** The library of an iPhone names no files: what comes from there is copied first. */
async function copyFromLibrary(uri: string): Promise<string> {
  copyCount += 1
  const path = temporaryPath(`upload-${copyCount}`)
  await copyPicture(uri, path)
  return path
}

/** A POST as multipart form; rejects when no answer came. */
export async function uploadForm({ parts, ...request }: Upload): Promise<UploadReply> {
  const form = new FormData()
  const copies: string[] = []
  try {
    for (const part of parts) {
      if ('value' in part) {
        form.append(part.name, part.value)
        continue
      }
      const { fileName, type } = part.file
      let uri = localAddress(part.file.uri)
      if (uri.startsWith('ph:')) copies.push((uri = await copyFromLibrary(uri)))
      // An iPhone would wait for ever for a file that is not there.
      if (uri.startsWith('file:') && !(await fileExists(uri))) throw new Error('The file is gone.')
      form.append(part.name, { uri, name: fileName, type } as unknown as Blob)
    }
    return await sendRequest({ ...request, method: 'post', body: form })
  } finally {
    await Promise.all(copies.map(removeFile))
  }
}
