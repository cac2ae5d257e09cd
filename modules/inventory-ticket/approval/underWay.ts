import type { ApprovalWork } from './keptApprovals'

/** The tickets whose approval is being followed, or asked about. */
const underWay = new Set<string>()

/** Runs one piece of work a ticket: a second one is not begun. */
export async function seeTo(
  { id }: Pick<ApprovalWork['ticket'], 'id'>,
  work: () => Promise<void>,
): Promise<void> {
  if (underWay.has(id)) return
  underWay.add(id)
  await work().finally(() => underWay.delete(id))
}
