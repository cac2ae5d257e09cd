/** Numbers, or the texts that a conversion has answered. */
export type Point = { readonly latitude: number | string; readonly longitude: number | string }
export type TextPoint = { readonly latitude: string; readonly longitude: string }

// The map service puts the longitude first.
export const writePoint = ({ longitude, latitude }: Point): string => `${longitude},${latitude}`

export function readPoint(text: string): TextPoint {
  const [longitude = '', latitude = ''] = text.split(',')
  return { latitude, longitude }
}
