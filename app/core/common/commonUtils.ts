import { Dimensions } from 'react-native'
import { getBaseUri } from './hosts'

export const TimeFormatYMD = 'YYYY-MM-DD'
export const TimeFormatYMDHM = 'YYYY-MM-DD HH:mm'
export const TimeFormatYMDHMS = 'YYYY-MM-DD HH:mm:ss'

// Asked anew each time: the window turns with the phone. While drawing, `useWindowDimensions`
// also draws again when it does.
export const screenWidth = (): number => Dimensions.get('window').width
export const screenHeight = (): number => Dimensions.get('window').height
export const screenScale = (): number => Dimensions.get('window').scale

export const isIndustryPad = (): boolean => screenWidth() < 600

/** Also true for an empty list, one blank, and what some records hold in place of nothing. */
export function isEmptyString(value: unknown): value is null | undefined | '' {
  if (value === undefined || value === null) return true
  if (typeof value === 'string') return ['', ' ', 'undefined', 'null'].includes(value)
  return Array.isArray(value) && value.length === 0
}

/** The address of a static picture of the service; a full address stays as it is. */
export function getImageUrl<T extends string | null | undefined>(name: T): T | string {
  if (!name || /^https?:\/\//.test(name)) return name
  return `${getBaseUri()}/ceph/vh-vemb-static/${name}`
}

/** The static picture with the file name of another address. */
export function handleImageUrl(address: string | null | undefined): string {
  if (isEmptyString(address)) return ''
  return getImageUrl(address.slice(address.lastIndexOf('/') + 1))
}

export const checkQrCodeIsRight = (text: string): boolean => text.includes('deviceid')

export const stringRemoveEmptyCharacter = (text: string | null | undefined): string =>
  isEmptyString(text) ? '' : text.replace(/\s/g, '')
