import type { Download, Folder } from '../files'

/** Files in memory. A download writes its address as the text, and answers 200. */
const files = new Map<string, string>()

function textAt(path: string): string {
  const text = files.get(path)
  if (text === undefined) throw new Error(`There is no file ${path}.`)
  return text
}

export const pathIn = (folder: Folder, name: string): string =>
  `file:///${folder === 'media' ? 'documents' : folder}/${encodeURIComponent(name)}`

export const localAddress = (path: string): string => path

export const fileExists = jest.fn(async (path: string) => files.has(path))

export const fileSize = jest.fn(async (path: string) => files.get(path)?.length ?? 0)

export const textsIn = jest.fn(async (folder: Folder) =>
  [...files].flatMap(([path, text]) => (path.startsWith(pathIn(folder, '')) ? text : [])),
)

export const removeFile = jest.fn(async (path: string) => {
  files.delete(path)
})

export const moveFile = jest.fn(async (from: string, to: string) => {
  files.set(to, textAt(from))
  files.delete(from)
})

/** What lies outside the app's folders, such as a photo, is taken to be there. */
export const copyFile = jest.fn(async (from: string, to: string) => {
  files.set(to, files.get(from) ?? from)
})

export const readText = jest.fn(async (path: string) => files.get(path) ?? null)

export const writeText = jest.fn(async (path: string, text: string) => {
  files.set(path, text)
})

export const shownAddress = jest.fn(async (path: string) => path)

export const downloadFile = jest.fn(async ({ url, path, signal }: Download) => {
  if (signal?.aborted) throw new Error('The download was cancelled.')
  files.set(path, url)
  return 200
})
