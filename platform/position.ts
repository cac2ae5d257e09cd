import { Accuracy, requestForegroundPermissionsAsync, watchPositionAsync } from 'expo-location'
import { lateSubscription } from './lateSubscription'

export type Position = { readonly latitude: number; readonly longitude: number }

/**
 * Reports where this device is, and each time that it has moved. A device that can't tell, or may not,
 * reports nothing.
 */
export const watchPosition = (onPosition: (position: Position) => void): (() => void) =>
  lateSubscription(async () => {
    const { granted } = await requestForegroundPermissionsAsync()
    if (!granted) return () => {}
    const watch = await watchPositionAsync({ accuracy: Accuracy.High }, ({ coords }) =>
      onPosition(coords),
    )
    return () => watch.remove()
  })
