import type { ApprovalWork } from './keptApprovals'

/** The tickets whose approval this run of the app sees to, or asks the user about. */
const underWay = new Set<string>()

/** One at a time for each ticket: what is under way already is not begun again. */
export async function seeTo(
  { id }: Pick<ApprovalWork['ticket'], 'id'>,
  work: () => Promise<void>,
): Promise<void> {
  if (underWay.has(id)) return
  underWay.add(id)
  await work().finally(() => underWay.delete(id))
}
