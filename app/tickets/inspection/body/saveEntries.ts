import { emitAppEvent } from '@/app/core/common/appEvents'
import { TICKET_CONTENT_CHANGE } from '@/app/offline/queuedOperation'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'
import { ticketCache } from '@/app/offline/ticketCache'
import { checkName } from '@/app/offline/upload/contentChange'
import { keepHere } from '@/app/tickets/detail/actions/keepHere'
import { orderWrites, type OrderWrite } from '@/app/tickets/detail/actions/orderWrites'
import { isPending } from '@/app/tickets/detail/editor/entryPictures'
import { askNewestOrHeld } from '@/app/tickets/detail/loadOrder'
import { worksOffline } from '@/app/tickets/detail/newestOrHeld'
import { changedItems, mainItemsOf, type ItemEdits } from '@/app/tickets/inspection/items/itemEdits'
import { sendRemarkPictures } from '@/app/tickets/inspection/remark/sendRemarkPictures'
import { dueEntries, withEntries, type Entries } from './entries'

/** The entered checks, as the queue names them. */
function enteredChecks({ InspectionContent }: ServerTicket, items: ItemEdits): string[] {
  const all = mainItemsOf(InspectionContent)
  return Object.keys(items).flatMap(place => {
    const [main, check] = place.split('.').map(Number)
    const item = all[main!]
    return item ? checkName(item, check!) : []
  })
}

const hasPendingPicture = (items: ItemEdits): boolean =>
  Object.values(items).some(({ Pictures }) => Pictures?.some(isPending))

/**
 * Brings what was entered to the service, or keeps it on this phone until that can be done. Answers
 * whether it is safe there or here; if not, the user knows why.
 */
export async function saveEntries(
  loaded: ServerTicket,
  entries: Entries,
  send: (write: OrderWrite) => Promise<boolean>,
): Promise<boolean> {
  const { items, summary } = entries
  const { Id: id } = loaded
  const newest = (await worksOffline(id)) ? undefined : await askNewestOrHeld(id)
  if (newest === null) return false
  // A page that keeps its entries loads the inspection anew then, and says so.
  const isKept = entries.knownStatus !== undefined
  if (newest && isKept && dueEntries(newest.order, entries) !== entries) {
    emitAppEvent('dataChanged')
    return false
  }
  const hasToWait =
    !newest ||
    newest.isOffline ||
    (hasPendingPicture(items) && (await ticketCache.isTicketInCache(id)))
  if (hasToWait) {
    const order = withEntries(loaded, entries)
    return keepHere(id, TICKET_CONTENT_CHANGE, {
      content: order.InspectionContent,
      ticket: JSON.stringify(order),
      update: changedItems(loaded.InspectionContent, items),
      entered: enteredChecks(loaded, items),
      summary,
    })
  }
  if (Object.keys(items).length > 0) {
    const ready = await sendRemarkPictures(items)
    if (!ready || !(await send(orderWrites.saveItems(newest.order, ready)))) return false
  }
  return summary === undefined || send(orderWrites.saveSummary(loaded, summary))
}
