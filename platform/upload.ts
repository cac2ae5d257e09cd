import { copyFile, fileExists, localAddress, removeFile, temporaryPath } from './files'
import { sendForm } from './sendForm'

export type FormFile = { readonly uri: string; readonly fileName: string; readonly type: string }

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

/** iPhones keep photos in a form that others can't show. */
async function writeJpeg(address: string): Promise<string> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator')
  const image = await ImageManipulator.manipulate(address).renderAsync()
  const { uri } = await image.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 })
  image.release()
  return uri
}

let copyCount = 0

/** The library of an iPhone names no files: what comes from there is copied first. */
async function copyFromLibrary({ uri, type }: FormFile): Promise<string> {
  if (type.startsWith('image/')) return writeJpeg(uri)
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
      if (uri.startsWith('ph:')) copies.push((uri = await copyFromLibrary(part.file)))
      // An iPhone would wait for ever for a file that is not there.
      if (uri.startsWith('file:') && !(await fileExists(uri))) throw new Error('The file is gone.')
      form.append(part.name, { uri, name: fileName, type } as unknown as Blob)
    }
    return await sendForm({ ...request, form })
  } finally {
    await Promise.all(copies.map(removeFile))
  }
}
