import { useCallback, useRef, type ReactNode } from 'react'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'
import { inspectionPicture } from '@/app/tickets/detail/share/orderPicture'
import { useSharePicture } from '@/app/tickets/detail/share/useSharePicture'
import { signaturesOf } from '@/app/tickets/inspection/signature/signaturesOf'
import { useScene } from '@/app/ui/scene/scene'

const TOO_LONG = '您展开的巡检项过多，可能会引起程序的闪退，请您折叠部分巡检项以后，再分享'

type Unfolded = ReadonlySet<number>

/** Shares what is unfolded, which the form tells the third part: draw the first, call the second. */
export function useShareInspection(
  order: ServerTicket,
): readonly [ReactNode, () => void, (open: Unfolded) => void] {
  const { showSpinner, hideHud } = useScene()
  const options = { isKept: true, tooLong: TOO_LONG }
  const [picture, share] = useSharePicture(order.TicketNum ?? '巡检工单', options)
  // Nothing else on the page is drawn again when a main item unfolds.
  const unfolded = useRef<Unfolded>(new Set())
  const noteOpen = useCallback((open: Unfolded) => void (unfolded.current = open), [])
  async function shareOpen(): Promise<void> {
    // The signatures may have to be loaded first.
    showSpinner()
    const signatures = await signaturesOf(order)
    hideHud()
    share([...inspectionPicture(order, unfolded.current), ...signatures])
  }
  return [picture, () => void shareOpen(), noteOpen]
}
