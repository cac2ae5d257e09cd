import { copyFile, fileExists, localAddress, removeFile, temporaryPath } from './files'
import { nameForOthers } from './photos'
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

async function writeJpeg(address: string): Promise<string> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator')
  const editor = ImageManipulator.manipulate(address)
  const image = await editor.renderAsync()
  const { uri } = await image.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 })
  // Both keep the picture in memory.
  for (const holder of [image, editor]) holder.release()
  return uri
}

let copyCount = 0

/**
 * The library of an iPhone names no files: what comes from there is copied first. Its own kind of
 * picture, which others can't show, becomes a JPEG.
 */
async function copyFromLibrary(uri: string): Promise<string> {
  const { Asset } = await import('expo-media-library')
  const name = await new Asset(uri).getFilename()
  if (nameForOthers(name) !== name) return writeJpeg(uri)
  copyCount += 1
  const path = temporaryPath(`upload-${copyCount}`)
  await copyFile(uri, path)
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
