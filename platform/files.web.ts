import { fileAt } from './chosenFiles'
import type { Download, Folder } from './files'
import { relay } from './http.web'

export type { Download, Folder }

// Files lie in the storage that the browser keeps for this page. Their addresses look as on a phone.
const ROOT = 'file:///'
const isOwn = (address: string) => address.startsWith(ROOT)

export const pathIn = (folder: Folder, name: string): string =>
  `${ROOT}${folder === 'media' ? 'documents' : folder}/${encodeURIComponent(name)}`

/** For what is needed for a moment only. */
export const temporaryPath = (name: string): string =>
  `${ROOT}temporary/${encodeURIComponent(name)}`

/** No browser moves its files. */
export const localAddress = (path: string): string => path

type Place = { readonly folder: FileSystemDirectoryHandle; readonly name: string }

const folders = new Map<string, Promise<FileSystemDirectoryHandle>>()

async function openFolder(name: string): Promise<FileSystemDirectoryHandle> {
  const storage = await navigator.storage.getDirectory()
  return name ? storage.getDirectoryHandle(name, { create: true }) : storage
}

/** A path of one part only names a folder, which lies in the storage itself. */
async function placeOf(path: string): Promise<Place> {
  const [name = '', folder = ''] = path
    .slice(ROOT.length)
    .split('/')
    .map(decodeURIComponent)
    .reverse()
  const opened = folders.get(folder) ?? openFolder(folder)
  folders.set(folder, opened)
  return { folder: await opened, name }
}

const isMissing = (error: unknown) => (error as DOMException).name === 'NotFoundError'

async function find(path: string): Promise<FileSystemFileHandle | null> {
  const { folder, name } = await placeOf(path)
  try {
    return await folder.getFileHandle(name)
  } catch (error) {
    if (isMissing(error)) return null
    throw error
  }
}

/** By path, as long as the file is the same. They point to the disk, and hold nothing in memory. */
const shown = new Map<string, string>()

function forgetShown(path: string): void {
  const address = shown.get(path)
  if (address) URL.revokeObjectURL(address)
  shown.delete(path)
}

/** All browsers can, but their types don't know it yet. */
type Movable = { readonly move: (folder: FileSystemDirectoryHandle, name: string) => Promise<void> }

/** Replaces what lies there. */
export async function moveFile(from: string, to: string): Promise<void> {
  const source = await placeOf(from)
  const target = await placeOf(to)
  const file = await source.folder.getFileHandle(source.name)
  await (file as unknown as Movable).move(target.folder, target.name)
  forgetShown(from)
  forgetShown(to)
}

let writeCount = 0

/** A new file is empty at first, and half of one is worth nothing: it gets its name when it is whole. */
async function write(path: string, content: ReadableStream, signal?: AbortSignal): Promise<void> {
  writeCount += 1
  const draft = `${path}.${writeCount}.new`
  const { folder, name } = await placeOf(draft)
  try {
    const file = await folder.getFileHandle(name, { create: true })
    await content.pipeTo(await file.createWritable(), { signal })
    await moveFile(draft, path)
  } catch (error) {
    await removeFile(draft)
    throw error
  }
}

/** What lies at a path, or at the address of a file that the user chose. */
export async function contentOf(address: string): Promise<Blob> {
  if (!isOwn(address)) return fileAt(address) ?? (await fetch(address)).blob()
  const file = await find(address)
  if (!file) throw new Error('There is no such file.')
  return file.getFile()
}

export const fileExists = async (path: string): Promise<boolean> =>
  Boolean(isOwn(path) ? await find(path) : fileAt(path))

/** In bytes; 0 when there is none. */
export const fileSize = async (path: string): Promise<number> =>
  (await (await find(path))?.getFile())?.size ?? 0

/** What the files of the folder hold. */
export async function textsIn(folder: Folder): Promise<readonly string[]> {
  const { folder: opened } = await placeOf(pathIn(folder, ''))
  // `values` is missing in the types, and not in the browsers.
  const files = (
    opened as unknown as { values: () => AsyncIterable<FileSystemFileHandle> }
  ).values()
  const texts: string[] = []
  for await (const file of files) texts.push(await (await file.getFile()).text())
  return texts
}

const isHeld = (error: unknown) => (error as DOMException).name === 'NoModificationAllowedError'

const MOMENT = 20
const MOMENTS = 25

/** A file whose writing broke off is held by the browser for a moment longer. */
async function removeOnceFree({ folder, name }: Place, moments = MOMENTS): Promise<void> {
  try {
    await folder.removeEntry(name, { recursive: true })
  } catch (error) {
    if (isMissing(error)) return
    if (!isHeld(error) || moments === 0) throw error
    await new Promise(resolve => setTimeout(resolve, MOMENT))
    await removeOnceFree({ folder, name }, moments - 1)
  }
}

/** No failure when there is none; a file that the user chose stays theirs. */
export async function removeFile(path: string): Promise<void> {
  if (!isOwn(path)) return
  forgetShown(path)
  const place = await placeOf(path)
  await removeOnceFree(place)
  // Whoever needs a folder again gets a new one.
  folders.delete(place.name)
}

/** `from` may be a file that the user chose. */
export const copyFile = async (from: string, to: string): Promise<void> =>
  write(to, (await contentOf(from)).stream())

export const readText = async (path: string): Promise<string | null> =>
  (await (await find(path))?.getFile())?.text() ?? null

export const writeText = (path: string, text: string): Promise<void> =>
  write(path, new Blob([text]).stream())

/** The picture comes as Base64 text. */
export const writePicture = (path: string, picture: string): Promise<void> =>
  write(path, new Blob([Uint8Array.from(atob(picture), sign => sign.charCodeAt(0))]).stream())

/** What `<Image>` and the video player can draw: the same address until the file changes. */
export async function shownAddress(path: string): Promise<string> {
  if (!isOwn(path)) return path
  if (!shown.has(path)) {
    const file = await contentOf(path)
    // Somebody else may have asked in the meantime.
    if (!shown.has(path)) shown.set(path, URL.createObjectURL(file))
  }
  return shown.get(path)!
}

/**
 * Writes the answer's body to the path, that of a refusal too, and answers the status. Rejects when
 * no answer came or it was cancelled.
 */
export async function downloadFile(download: Download): Promise<number> {
  const { url, headers, path, onProgress, signal } = download
  const { body, headers: about, status } = await relay({ url, method: 'GET', headers, signal })
  const total = Number(about.get('content-length') ?? -1)
  let written = 0
  const counted = new TransformStream<Uint8Array, Uint8Array>({
    transform(chunk, next) {
      next.enqueue(chunk)
      written += chunk.length
      onProgress?.(written, total)
    },
  })
  await write(path, (body ?? new Blob().stream()).pipeThrough(counted), signal)
  return status
}
