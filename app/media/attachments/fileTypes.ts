/** What follows the last ".", as it is written; the whole name when it has none. */
export const extensionOf = (name: string): string => name.split('.').at(-1)!

/** What follows the last "/"; empty without a path. */
export const getFileNameFromFilePath = (path?: string | null): string =>
  path?.split('/').at(-1) ?? ''

const PICTURES = ['png', 'jpg', 'jpeg', 'gif', 'bmp']

/** What the lists and the photo viewer show as a picture; a record without a file name is one. */
export const checkFileNameIsImage = (name?: string | null): boolean =>
  !name || PICTURES.includes(extensionOf(name).toLowerCase())

/** The road that a tapped attachment takes: photo viewer, video player, or another app. */
export function roadOf(name: string): 'picture' | 'video' | 'other' {
  switch (extensionOf(name).toLowerCase()) {
    case 'png':
    case 'jpg':
    case 'jpeg':
    case 'bmp':
    case 'webp':
      return 'picture'
    case 'mp4':
    case 'mov':
      return 'video'
    default:
      return 'other'
  }
}

const TYPES: Readonly<Record<string, string>> = {
  txt: 'text/plain',
  ppt: 'application/vnd.ms-powerpoint',
  pptx: 'application/vnd.ms-powerpoint',
  xls: 'application/vnd.ms-excel',
  xlsx: 'application/vnd.ms-excel',
  doc: 'application/msword',
  docx: 'application/msword',
  pdf: 'application/pdf',
  dwg: 'image/vnd.dwg',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  gif: 'image/gif',
}

/** How other apps are told what a file is: its media type, or the extension of an unknown one. */
export function typeOf(extension: string): string {
  const known = extension.toLowerCase()
  return Object.hasOwn(TYPES, known) ? TYPES[known]! : known
}
