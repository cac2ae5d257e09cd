/** Small enough to be sent from a cellar, large enough to read a name plate. */
export const QUALITY = 0.5

/** By how much a picture has to shrink to be at most 1080 wide and 1920 high. */
export const scaleOf = (width: number, height: number): number =>
  Math.min(1, 1080 / width, 1920 / height)

/** Of a signature, in points of the picture: it looks alike from every phone. */
export const DRAWING_WIDTH = 1000

/** The name of a smaller copy, which is a JPEG whatever the picture was. */
export const copyName = (name: string): string => name.replace(/(\.[a-z]{3,4})?$/i, '.jpg')
