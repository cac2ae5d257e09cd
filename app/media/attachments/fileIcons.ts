/*
 * Picks the picture that stands for a file from the extension of its name. Several extensions
 * share one image, and a name whose extension isn't in the table gets the general file icon.
 */
import type { ImageSourcePropType } from 'react-native'
import { extensionOf } from './fileTypes'

/**
 * The paths are written out because React Native's bundler resolves require while building and
 * can't follow a computed one.
 */
const image: ImageSourcePropType = require('@/app/images/ovrum/callin/image.png')
const word: ImageSourcePropType = require('@/app/images/ovrum/callin/word.png')
const excel: ImageSourcePropType = require('@/app/images/ovrum/callin/excel.png')
const ppt: ImageSourcePropType = require('@/app/images/ovrum/callin/ppt.png')
const pdf: ImageSourcePropType = require('@/app/images/ovrum/callin/pdf.png')
const dwg: ImageSourcePropType = require('@/app/images/ovrum/callin/dwg.png')
const other: ImageSourcePropType = require('@/app/images/ovrum/callin/file.png')

const ICONS: Readonly<Record<string, ImageSourcePropType>> = {
  jpg: image,
  jpeg: image,
  png: image,
  gif: image,
  bmp: image,
  webp: image,
  heic: image,
  doc: word,
  docx: word,
  xls: excel,
  xlsx: excel,
  ppt,
  pptx: ppt,
  pdf,
  dwg,
}

/** The icon that stands for a file of this name. */
export function configFileImage(fileName: string): ImageSourcePropType {
  // The keys of the table are in lower case, so "Plan.DWG" is looked up as "dwg".
  const extension = extensionOf(fileName).toLowerCase()
  // Without the check for own keys, a file named "constructor" would find a property that objects
  // inherit instead of an icon.
  return Object.hasOwn(ICONS, extension) ? ICONS[extension]! : other
}
