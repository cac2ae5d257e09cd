/*
 * Passes each position the browser reports to the callback, as bare latitude and longitude, until
 * the returned function is called. Without geolocation nothing is reported.
 */
import type { Position } from './position'

export type { Position }

export function watchPosition(onPosition: (position: Position) => void): () => void {
  const geolocation = (navigator as Partial<Navigator>).geolocation
  if (!geolocation) return () => {}
  const watch = geolocation.watchPosition(
    ({ coords: { latitude, longitude } }) => onPosition({ latitude, longitude }),
    error => console.warn('This device does not tell where it is.', error.message),
    { enableHighAccuracy: true },
  )
  return () => geolocation.clearWatch(watch)
}
