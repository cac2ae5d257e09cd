export type Size = { readonly width: number; readonly height: number }
export type Point = { readonly x: number; readonly y: number }

/** How a picture lies in its view: its size against the fitted one, and how far its middle moved. */
export type Place = Point & { readonly scale: number }

export const REST: Place = { scale: 1, x: 0, y: 0 }

export const within = (value: number, least: number, most: number): number =>
  Math.min(Math.max(value, least), most)

/** One zooms until a point of the content fills a point of the view, and never below the fitted size. */
export const largestScale = (content: Size, view: Size): number =>
  Math.max(1, content.width / view.width, content.height / view.height)

/** The size at which a picture is drawn whole; one of unknown shape may fill the view. */
export function fittedSize(picture: Size | null, view: Size): Size {
  if (!picture) return view
  const factor = Math.min(view.width / picture.width, view.height / picture.height)
  return { width: picture.width * factor, height: picture.height * factor }
}

/** The nearest place that shows no emptiness beside a picture that could fill it. */
export function keptInView({ scale, x, y }: Place, fitted: Size, view: Size): Place {
  const roomX = Math.max(0, (fitted.width * scale - view.width) / 2)
  const roomY = Math.max(0, (fitted.height * scale - view.height) / 2)
  return { scale, x: within(x, -roomX, roomX), y: within(y, -roomY, roomY) }
}

/** Zooms so that what lies under the spot stays there; the spot counts from the view's middle. */
export function zoomedAt(place: Place, factor: number, spot: Point, largest: number): Place {
  const scale = within(place.scale * factor, 1, largest)
  const grown = scale / place.scale
  return {
    scale,
    x: spot.x - (spot.x - place.x) * grown,
    y: spot.y - (spot.y - place.y) * grown,
  }
}
