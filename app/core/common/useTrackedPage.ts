import { useEffect } from 'react'
import { TrackingService } from './TrackingService'

/** Reports a page for as long as it is open. */
export function useTrackedPage(page: string): void {
  useEffect(() => {
    TrackingService.onPageBegin(page)
    return () => TrackingService.onPageEnd(page)
  }, [page])
}
