import { screenHeight, screenWidth } from './commonUtils'
import { decimalText } from './decimalText'

export { getMinMax, getYAxisMax, uniqueTickFormat } from './chartRange'

const NOTCHED_LENGTHS = [812, 896]

/** Phones with a notch: screens leave room at their top or bottom. */
export const isPhoneX = (): boolean =>
  NOTCHED_LENGTHS.includes(screenWidth()) || NOTCHED_LENGTHS.includes(screenHeight())

/** The number with its thousands parted by ",", all decimals kept; `emptyMark` without a value. */
export function formatNumberThousands(
  value: number | string | false | null | undefined,
  emptyMark = '-',
): string {
  if (value === undefined || value === null || value === false) return emptyMark
  if (Number.isNaN(value) || String(value).trim() === '') return emptyMark
  const [whole = '', ...fraction] = decimalText(Number(value)).split('.')
  return [whole.replace(/\B(?=(\d{3})+$)/g, ','), ...fraction].join('.')
}

export const removeDuplicate = <T>(list: readonly T[]): T[] => [...new Set(list)]

const PASSWORD_RULES = [
  /^[A-Za-z\d`~!@#$%&^*()\-=_+<>/:;{}[\]?.]{8,}$/,
  /\d/,
  /[a-z]/,
  /[A-Z]/,
  /[^A-Za-z\d]/,
]

/** At least 8 characters, with a digit, a small letter, a capital and a symbol among them. */
export const verifyPass = (text: string): boolean => PASSWORD_RULES.every(rule => rule.test(text))

let waiting: ReturnType<typeof setTimeout> | undefined

/** One timer for the whole app: a new call takes the place of any that still waits. */
export function debounce(action?: () => void, delay = 500): void {
  clearTimeout(waiting)
  waiting = setTimeout(() => action?.(), delay)
}
