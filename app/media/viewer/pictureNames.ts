import { extensionOf } from '@/app/media/attachments/fileTypes'

const PICTURES = ['png', 'jpg', 'jpeg', 'gif', 'bmp']

/** A record without a file name is a picture. */
export const checkFileNameIsImage = (name?: string | null): boolean =>
  !name || PICTURES.includes(extensionOf(name).toLowerCase())
