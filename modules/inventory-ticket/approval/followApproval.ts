import dayjs from 'dayjs'
import { createTurns } from '@/app/media/cache/turns'
import { toast } from '@/app/ui/dialogs/toast'
import { CHECK } from '@/modules/inventory-ticket/records/codes'
import type { InventoryAsset, InventoryTicket } from '@/modules/inventory-ticket/records/records'
import { inventoryService } from '@/modules/inventory-ticket/service/inventoryService'
import { localStr } from '@/modules/inventory-ticket/texts/texts'
import { sayWhyNot, succeeds } from '@/modules/ticket-kit/dialogs/succeeds'
import type { ApprovalPlan } from './approvalPlan'

const NOTICE_SECONDS = 2
const [RETIREMENT, ELECTRICAL] = [14, 1]
const LOST = { assetPointCheckState: CHECK.lost, assetRemark: '', assetTags: [] }

const say = (text: 'lang_add_scrap_ticket_tip' | 'lang_add_device_success_tip') =>
  toast.showSuccess(localStr(text), undefined, NOTICE_SECONDS)

async function writeOff(ticketId: string, asset: InventoryAsset, isLost: boolean): Promise<void> {
  await succeeds(inventoryService.retire(asset.assetId))
  if (!isLost) return
  await succeeds(inventoryService.saveCheck(ticketId, asset.assetId, LOST))
  await succeeds(inventoryService.reportDevice(asset, false))
}

async function createScrapTicket(
  { objectId, objectType }: InventoryTicket,
  assets: readonly InventoryAsset[],
): Promise<void> {
  const now = dayjs().format('YYYY-MM-DD HH:mm:ss')
  const body = {
    ...{ title: '', content: '', startTime: now, endTime: now, scrapTime: now },
    ...{ ticketType: RETIREMENT, sysClass: ELECTRICAL, objectId, objectType, assets },
  }
  if (await succeeds(inventoryService.createScrapTicket(body))) say('lang_add_scrap_ticket_tip')
}

async function createDevices(
  ticket: InventoryTicket,
  drafts: ApprovalPlan['newDevices'],
): Promise<void> {
  const result = await inventoryService.createDevices(ticket, drafts)
  if (result.code !== '0') return sayWhyNot(result)
  say('lang_add_device_success_tip')
  // From here on the ledger's own ids name these devices.
  if (result.data) await succeeds(inventoryService.renameDevices(ticket.id, result.data))
}

/** What the user has chosen to follow from an approval. Each step that fails says so; the others go on. */
export async function followApproval(ticket: InventoryTicket, plan: ApprovalPlan): Promise<void> {
  const { lostIds, scrapped, newDevices } = plan
  const inTurn = createTurns(4)
  await Promise.all(
    scrapped.map(asset => inTurn(() => writeOff(ticket.id, asset, lostIds.has(asset.assetId)))),
  )
  if (scrapped.length > 0) await createScrapTicket(ticket, scrapped)
  if (newDevices.length > 0) await createDevices(ticket, newDevices)
}
