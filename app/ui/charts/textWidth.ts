export const LABEL_SIZE = 12
export const LABEL_GAP = 8

const WIDE = /[^\u0000-\u2e7f]/

/** About how wide a label is, before it is drawn: a Chinese character is as wide as high. */
export const textWidth = (text: string): number =>
  [...text].reduce((width, sign) => width + (WIDE.test(sign) ? 1 : 0.58), 0) * LABEL_SIZE
