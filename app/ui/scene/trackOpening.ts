import { TrackingService } from '@/app/core/common/TrackingService'
import type { Navigation } from './scene'
import { isOnTop } from './useHandOver'

type Event = Parameters<typeof TrackingService.onTrackEvent>

/** Goes before the opening of a screen: a second tap opens nothing, and is not reported either. */
export function trackOpening(navigation: Navigation, ...event: Event): void {
  if (isOnTop(navigation)) TrackingService.onTrackEvent(...event)
}
