import { textWidth, LABEL_SIZE } from '@/app/ui/charts/textWidth'

const SIZES = { title: 18, heading: 15, text: 13, note: 11 } as const

/** One thing that the shared picture says. */
export type Said = {
  readonly text: string
  readonly as?: keyof typeof SIZES
  /** Stands at the right end of the line. */
  readonly value?: string
  readonly isAlarming?: boolean
  /** Drawn below the text, such as a signature: its content as a "data:" address. */
  readonly picture?: string
}

export type PictureLine = Omit<Said, 'as' | 'picture'> & {
  readonly size: number
  readonly isBold: boolean
  readonly isPale: boolean
  /** Of the feet of its letters. */
  readonly y: number
}

export const PICTURE_WIDTH = 390
export const MARGIN = 16
const VALUE_WIDTH = 110
const LEADING = 1.6

const widthOf = (text: string, size: number) => (textWidth(text) * size) / LABEL_SIZE

/** A drawing does not wrap its texts by itself. */
function wrap(text: string, size: number, width: number): string[] {
  return text.split('\n').flatMap(paragraph => {
    const lines = ['']
    for (const sign of paragraph) {
      const longer = lines.at(-1)! + sign
      if (widthOf(longer, size) > width) lines.push(sign)
      else lines[lines.length - 1] = longer
    }
    return lines
  })
}

export type DrawnPicture = { readonly uri: string; readonly y: number }
/** As a form shows a signature. */
export const SIGNATURE_HEIGHT = 65

type Drawing = {
  readonly lines: readonly PictureLine[]
  readonly pictures: readonly DrawnPicture[]
  readonly height: number
}

/** Where each line stands, and how high the picture is. */
export function layOut(said: readonly Said[]): Drawing {
  let y = MARGIN
  const pictures: DrawnPicture[] = []
  const lines = said.flatMap(({ text, as = 'text', value, isAlarming, picture }) => {
    const size = SIZES[as]
    const isBold = as === 'title' || as === 'heading'
    if (as === 'heading') y += size
    const width = PICTURE_WIDTH - 2 * MARGIN - (value ? VALUE_WIDTH : 0)
    const parts = wrap(text, size, width).map((part, index) => {
      y += size * LEADING
      const isPale = as === 'note'
      return {
        text: part,
        value: index === 0 ? value : undefined,
        isAlarming,
        size,
        isBold,
        isPale,
        y,
      }
    })
    if (picture) {
      pictures.push({ uri: picture, y: y + size / 2 })
      y += SIGNATURE_HEIGHT + size / 2
    }
    return parts
  })
  return { lines, pictures, height: Math.ceil(y + MARGIN) }
}
