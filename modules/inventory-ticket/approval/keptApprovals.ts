import { sameId, type Id } from '@/app/core/common/id'
import { keptDraft } from '@/app/core/session/keptDrafts'
import { createTurns } from '@/app/media/cache/turns'
import type { InventoryTicket } from '@/modules/inventory-ticket/records/records'
import type { NewDevice } from '@/modules/inventory-ticket/service/inventoryService'
import { session } from '@/modules/inventory-ticket/service/session'
import type { ApprovalPlan } from './approvalPlan'

/** What follows from an approval, as far as it is done. The phone keeps it in case the app ends. */
export type ApprovalWork = {
  readonly ticket: Pick<InventoryTicket, 'id' | 'objectId' | 'objectType'>
  /** Whose ledger it concerns: the user may have chosen another customer since. */
  readonly customerId?: Id
  readonly plan: ApprovalPlan
  /** "YYYY-MM-DD HH:mm:ss"; the retirement task begins then, and can be found by it. */
  readonly time: string
  /** The new devices with both their ids, once they have been created. */
  readonly created?: readonly NewDevice[]
  /** The steps that are done. */
  readonly done: readonly string[]
}

type Works = Readonly<Record<string, ApprovalWork>>

const inTurn = createTurns(1)
const file = () => keptDraft<Works>(String(session.current().userId), 'approvals')

const change = (edit: (works: Works) => Works): Promise<void> =>
  inTurn(async () => {
    const { read, keep } = file()
    await keep(edit((await read()) ?? {}))
  })

/** Requests go out for the customer that is chosen when they leave. */
export const isForThisCustomer = ({ customerId }: ApprovalWork): boolean =>
  customerId === undefined || sameId(customerId, session.current().customerId)

export const keptApprovals = async (): Promise<readonly ApprovalWork[]> =>
  Object.values((await file().read()) ?? {}).filter(isForThisCustomer)

export const keepApproval = (work: ApprovalWork): Promise<void> =>
  change(works => ({ ...works, [work.ticket.id]: work }))

export const forgetApproval = (ticketId: string): Promise<void> =>
  change(({ [ticketId]: _, ...others }) => others)
