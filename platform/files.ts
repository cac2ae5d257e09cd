// The library's newer interface neither tells how a download was refused, nor copies from the photo
// library of an iPhone.
import {
  cacheDirectory,
  copyAsync,
  createDownloadResumable,
  deleteAsync,
  documentDirectory,
  FileSystemSessionType,
  getInfoAsync,
  makeDirectoryAsync,
  moveAsync,
  readAsStringAsync,
  readDirectoryAsync,
  writeAsStringAsync,
} from 'expo-file-system/legacy'
import { Platform } from 'react-native'
import { forgetCookies } from './cookies'
import { isGranted } from './isGranted'
import { checkPermission } from './permissions'

/**
 * media: pictures and documents by storage key; documents: the app's own documents folder (the same
 * folder on phones); attachments: file attachments by file name; drafts: what was entered and not saved.
 */
export type Folder = 'media' | 'documents' | 'attachments' | 'drafts'

export type Download = {
  readonly url: string
  readonly headers?: Readonly<Record<string, string>>
  readonly path: string
  /** `total` is -1 while the length is not known. */
  readonly onProgress?: (written: number, total: number) => void
  readonly signal?: AbortSignal
}

const isIphone = Platform.OS === 'ios'

const FOLDERS: Readonly<Record<Folder, string>> = {
  media: documentDirectory ?? '',
  documents: documentDirectory ?? '',
  // iPhones take back the room of their caches when they need it.
  attachments: `${isIphone ? cacheDirectory : documentDirectory}attachments/`,
  drafts: `${documentDirectory}drafts/`,
}

/**
 * Before version 17, an iPhone refuses to touch a path with a blank or a Chinese letter in it: there,
 * the file itself is named in code.
 */
const encodeName = (name: string): string =>
  isIphone && parseInt(String(Platform.Version)) < 17
    ? encodeURIComponent(encodeURIComponent(name))
    : encodeURIComponent(name)

/** The file's address; the name has been checked by `isFileName`. */
export const pathIn = (folder: Folder, name: string): string => FOLDERS[folder] + encodeName(name)

/** For what is needed for a moment only. */
export const temporaryPath = (name: string): string =>
  `${cacheDirectory}temporary/${encodeName(name)}`

/**
 * A kept or bare path as the libraries take it. Each update of the app moves its folders on iPhones:
 * what was written down before leads nowhere since.
 */
export function localAddress(path: string): string {
  const present = isIphone
    ? path.replace(/^(file:\/\/)?\/.*?\/Documents\//, FOLDERS.documents)
    : path
  return present.startsWith('/') ? `file://${present}` : present
}

const makeFolderOf = (path: string): Promise<void> =>
  makeDirectoryAsync(path.slice(0, path.lastIndexOf('/')), { intermediates: true })

/** Without the right to read it, an iPhone's photo library looks empty, and never hands over a photo. */
async function checkAccess(address: string): Promise<void> {
  if (address.startsWith('ph:') && !isGranted(await checkPermission('photoRead'))) {
    throw new Error('The photos may not be read.')
  }
}

/** The address may be that of a photo of the library. */
export async function fileExists(address: string): Promise<boolean> {
  await checkAccess(address)
  return (await getInfoAsync(address)).exists
}

/** In bytes; 0 when there is none. */
export async function fileSize(path: string): Promise<number> {
  const file = await getInfoAsync(path)
  return file.exists ? file.size : 0
}

/** What the files of the folder hold. */
export async function textsIn(folder: Folder): Promise<readonly string[]> {
  const path = FOLDERS[folder]
  if (!(await fileExists(path))) return []
  const names = await readDirectoryAsync(path)
  // The names come as they lie on the disk, while a path is percent-encoded.
  return Promise.all(names.map(name => readAsStringAsync(path + encodeURIComponent(name))))
}

/** No failure when there is none. */
export const removeFile = (path: string): Promise<void> => deleteAsync(path, { idempotent: true })

/** Replaces what lies there. */
export async function moveFile(from: string, to: string): Promise<void> {
  await makeFolderOf(to)
  await moveAsync({ from, to })
}

/** `from` may be a photo of the library. Only a whole copy takes its place. */
export async function copyFile(from: string, to: string): Promise<void> {
  await checkAccess(from)
  const copy = `${to}.copy`
  await makeFolderOf(to)
  await removeFile(copy)
  try {
    await copyAsync({ from: localAddress(from), to: copy })
    await moveAsync({ from: copy, to })
  } finally {
    await removeFile(copy)
  }
}

export const readText = async (path: string): Promise<string | null> =>
  (await fileExists(path)) ? readAsStringAsync(path) : null

/** A full Android phone empties the file, and then fails: what lay there goes back. */
export async function writeText(path: string, text: string): Promise<void> {
  await makeFolderOf(path)
  const before = await readText(path)
  try {
    await writeAsStringAsync(path, text)
  } catch (error) {
    if (before !== null) await writeAsStringAsync(path, before)
    throw error
  }
}

/** The picture comes as Base64 text. */
export async function writePicture(path: string, picture: string): Promise<void> {
  await makeFolderOf(path)
  await writeAsStringAsync(path, picture, { encoding: 'base64' })
}

/** What `<Image>` and the video player can draw. */
export const shownAddress = async (path: string): Promise<string> => path

/**
 * Writes the answer's body to the path, that of a refusal too, and answers the status. Rejects when
 * no answer came or it was cancelled; a part of the file may be left then.
 */
export async function downloadFile(download: Download): Promise<number> {
  const { url, headers, path, onProgress, signal } = download
  await makeFolderOf(path)
  // Android's downloads have no cookies of their own.
  if (isIphone) await forgetCookies()
  const task = createDownloadResumable(
    url,
    path,
    // Downloads in the background start when the iPhone finds it convenient.
    { headers: { ...headers }, sessionType: FileSystemSessionType.FOREGROUND },
    progress => onProgress?.(progress.totalBytesWritten, progress.totalBytesExpectedToWrite),
  )
  const cancel = () => void task.cancelAsync()
  signal?.addEventListener('abort', cancel)
  try {
    const answer = signal?.aborted ? undefined : await task.downloadAsync()
    if (!answer || signal?.aborted) throw new Error('The download was cancelled.')
    return answer.status
  } finally {
    signal?.removeEventListener('abort', cancel)
    // It would go on listening for progress, and slow down every download after it.
    cancel()
  }
}
