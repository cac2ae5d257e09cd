import { emitAppEvent } from '@/app/core/common/appEvents'
import { createTurns } from '@/app/media/cache/turns'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { toast } from '@/app/ui/dialogs/toast'
import { localStr } from '@/modules/inventory-ticket/texts/texts'
import { inventoryService } from '@/modules/inventory-ticket/service/inventoryService'
import { SESSION_ENDED, type ApiResult } from '@/modules/ticket-kit/service/restClient'
import { createDevices, createScrapTicket, writeOff } from './approvalSteps'
import { forgetApproval, isForThisCustomer, keepApproval, type ApprovalWork } from './keptApprovals'
import { failureText, type Failure } from './failureText'

const NOTICE_SECONDS = 2
const AT_ONCE = 4

const say = (text: 'lang_add_scrap_ticket_tip' | 'lang_add_device_success_tip') =>
  toast.showSuccess(localStr(text), undefined, NOTICE_SECONDS)

/** Does what is left of the work. Each step that fails leaves the others alone. */
async function doWork(
  start: ApprovalWork,
  isResumed: boolean,
): Promise<readonly [ApprovalWork, readonly Failure[]]> {
  const { ticket, plan } = start
  let work = start
  const failures: Failure[] = []

  /** Answers whether the step is done, now or since an earlier try. */
  async function take(
    step: string,
    what: Failure['what'],
    run: () => Promise<ApiResult>,
  ): Promise<boolean> {
    if (work.done.includes(step)) return true
    // Under another customer the work waits, as it does after the session's end.
    const { code, msg = '' } = isForThisCustomer(work) ? await run() : { code: SESSION_ENDED }
    if (code !== '0') failures.push({ what, code, reason: msg })
    else work = { ...work, done: [...work.done, step] }
    return code === '0'
  }

  async function addDevices() {
    const isCreated = await take('devices', 'lang_approval_devices', async () => {
      const result = await createDevices(work, isResumed)
      if (result.code !== '0') return result
      say('lang_add_device_success_tip')
      work = { ...work, created: result.data ?? undefined }
      return result
    })
    await keepApproval(work)
    // From here on the ledger's own ids name these devices.
    const { created } = work
    if (!isCreated || !created) return
    await take('ids', 'lang_approval_devices', () =>
      inventoryService.renameDevices(ticket.id, created),
    )
    await keepApproval(work)
  }
  async function addScrapTicket() {
    const isNew = !work.done.includes('scrap')
    const isCreated = await take('scrap', 'lang_approval_scrap', () =>
      createScrapTicket(work, isResumed),
    )
    await keepApproval(work)
    if (isNew && isCreated) say('lang_add_scrap_ticket_tip')
  }

  const inTurn = createTurns(AT_ONCE)
  await Promise.all([
    plan.newDevices.length > 0 && addDevices(),
    plan.scrapped.length > 0 && addScrapTicket(),
    ...plan.scrapped.map(asset =>
      inTurn(async () => {
        const isLost = plan.lostIds.includes(asset.assetId)
        const steps = writeOff(ticket.id, asset, { isLost, isResumed })
        for (const [index, step] of steps.entries()) {
          await take(`${asset.assetId} ${index}`, 'lang_approval_write_off', step)
        }
      }),
    ),
  ])
  return [work, failures]
}

/** One alert names all that has failed. */
const wantsRetry = (failures: readonly Failure[]) =>
  new Promise<boolean>(answer =>
    modalAlert.alert(localStr('lang_approval_unfinished'), failureText(failures), [
      { text: localStr('lang_ticket_filter_cancel'), onPress: () => answer(false) },
      { text: localStr('lang_approval_retry'), onPress: () => answer(true) },
    ]),
  )

/** What the user has chosen to follow from an approval. It ends when it is done, or given up. */
export async function followApproval(start: ApprovalWork, isResumed = false): Promise<void> {
  const { id } = start.ticket
  const [work, failures] = await doWork(start, isResumed)
  emitAppEvent('dataChanged')
  if (failures.length === 0) return forgetApproval(id)
  await keepApproval(work)
  // After the next login, `finishApprovals` goes on.
  if (failures.some(({ code }) => code === SESSION_ENDED)) return
  return (await wantsRetry(failures)) ? followApproval(work, isResumed) : forgetApproval(id)
}
