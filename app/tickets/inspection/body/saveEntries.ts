import type { ApiCallAction } from '@/app/core/common/actions'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'
import { keepHere } from '@/app/tickets/detail/actions/keepHere'
import { orderWrites } from '@/app/tickets/detail/actions/orderWrites'
import { askOrder, worksOffline } from '@/app/tickets/detail/loadOrder'
import { changedItems } from '@/app/tickets/inspection/items/itemEdits'
import { sendRemarkPictures } from '@/app/tickets/inspection/remark/sendRemarkPictures'
import { withEntries, type Entries } from './entries'

/**
 * Brings what was entered to the service, or keeps it on this phone until that can be done. Answers
 * whether it is safe there or here; if not, the user knows why.
 */
export async function saveEntries(
  loaded: ServerTicket,
  entries: Entries,
  send: (call: ApiCallAction) => Promise<boolean>,
): Promise<boolean> {
  const { items, summary } = entries
  const { Id: id } = loaded
  if (await worksOffline(id)) {
    const order = withEntries(loaded, entries)
    return keepHere(id, 2, {
      content: order.InspectionContent,
      ticket: JSON.stringify(order),
      update: changedItems(loaded.InspectionContent, items),
      summary,
    })
  }
  if (Object.keys(items).length > 0) {
    // A main item travels whole: what others have entered since must be in it.
    const now = await askOrder(id).catch(() => loaded)
    const ready = await sendRemarkPictures(items)
    if (!ready || !(await send(orderWrites.saveItems(now, ready)))) return false
  }
  return summary === undefined || send(orderWrites.saveSummary(loaded, summary))
}
