export const LABEL_SIZE = 12
export const LABEL_GAP = 8

/** Chinese begins here, with its radicals. */
const FIRST_WIDE = '\u2e80'

/** About how wide a label is, before it is drawn: a Chinese character is as wide as high. */
export function textWidth(text: string): number {
  let width = 0
  for (const sign of text) width += sign < FIRST_WIDE ? 0.58 : 1
  return width * LABEL_SIZE
}
