import { useCallback, useRef, type ReactNode } from 'react'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'
import { ask } from '@/app/tickets/detail/actions/sayTexts'
import { inspectionPicture } from '@/app/tickets/detail/share/orderPicture'
import { useSharePicture } from '@/app/tickets/detail/share/useSharePicture'
import { mainItemsOf } from '@/app/tickets/inspection/items/itemEdits'
import { formRows } from './inspectionRows'

/** A picture of more lines can be too large for a phone. */
const MOST_LINES = 200

type Unfolded = ReadonlySet<number>

/** Shares what is unfolded, which the form tells the third part: draw the first, call the second. */
export function useShareInspection(
  order: ServerTicket,
): readonly [ReactNode, () => void, (open: Unfolded) => void] {
  const [picture, share] = useSharePicture(order.TicketNum ?? '巡检工单', true)
  // Nothing else on the page is drawn again when a main item unfolds.
  const unfolded = useRef<Unfolded>(new Set())
  const noteOpen = useCallback((open: Unfolded) => void (unfolded.current = open), [])
  const shareOpen = () => {
    const open = unfolded.current
    const send = () => share(inspectionPicture(order, open))
    if (formRows(mainItemsOf(order.InspectionContent), open).length <= MOST_LINES) return send()
    ask(
      '您展开的巡检项过多，可能会引起程序的闪退，请您折叠部分巡检项以后，再分享',
      '取消分享',
      '继续分享',
      send,
    )
  }
  return [picture, shareOpen, noteOpen]
}
