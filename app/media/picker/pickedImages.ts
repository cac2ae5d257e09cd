import type { LibraryPhoto } from '@/platform/photos'

/** A picture that the user chose in the photo library, or took with the camera. */
export type PickedImage = Partial<LibraryPhoto> & {
  readonly uri: string
  readonly filename: string
  /** Taken with the camera. */
  readonly isStatic?: true
  readonly name?: ''
}

type Images = readonly PickedImage[]

/** Ticks a photo, or takes its tick away. With `max` ticked, another one changes nothing. */
export function toggle(chosen: Images, photo: PickedImage, max: number): Images {
  const others = chosen.filter(({ uri }) => uri !== photo.uri)
  if (others.length < chosen.length) return others
  return chosen.length < max ? [...chosen, photo] : chosen
}

export const titleWithCount = (title: string, count: number, max: number): string =>
  count > 0 ? `${title}（${count}/${max}）` : title
