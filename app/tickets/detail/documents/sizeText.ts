const UNITS = ['bytes', 'KB', 'MB', 'GB']
const NEXT = 1024

/** How large a file is, in the largest unit of which it has more than one. */
export function sizeText(bytes: number): string {
  let [size, unit] = [bytes, 0]
  while (size > NEXT && unit < UNITS.length - 1) {
    size /= NEXT
    unit += 1
  }
  return `${Math.round(size)}${UNITS[unit]}`
}
