import type { TypedFields } from '@/app/tickets/data/actions/formActions'
import type { AttachmentEntry } from '@/app/tickets/data/formRecords'
import type { EstimateText } from './timeEstimate'

/** What the user enters, the estimate included. The form gives no choice of the system class. */
export type Written = Omit<TypedFields, 'sysClass'> & { readonly estimate: EstimateText }

export const writtenIn = (form: Omit<Written, 'estimate'>, estimate: EstimateText): Written => {
  const { title, content, startTime, assets, executors, attachments } = form
  return { title, content, startTime, assets, executors, attachments, estimate }
}

const keysOf = ({ attachments }: Written): readonly string[] =>
  attachments?.map(({ key }) => key) ?? []

/** The parts of the form that change as a whole, each as a value to compare. */
const PARTS = {
  title: ({ title }: Written) => title.trim(),
  content: ({ content }: Written) => content.trim(),
  startTime: ({ startTime }: Written) => startTime,
  estimate: ({ estimate: { text, unit } }: Written) => [Number(text) || text.trim(), unit],
  // The assets decide who may work on them.
  work: ({ assets, executors }: Written) => [
    assets.map(({ assetId }) => String(assetId)).sort(),
    executors.map(({ userId }) => String(userId)).sort(),
  ],
  attachments: keysOf,
}
export type Part = keyof typeof PARTS

export const changedParts = (before: Written, after: Written): readonly Part[] =>
  (Object.keys(PARTS) as Part[]).filter(
    part => JSON.stringify(PARTS[part](before)) !== JSON.stringify(PARTS[part](after)),
  )

function mergedAttachments(now: Written, before: Written, mine: Written) {
  const [known, kept, present] = [before, mine, now].map(written => new Set(keysOf(written)))
  const isRemoved = ({ key }: AttachmentEntry) => known!.has(key) && !kept!.has(key)
  const isAdded = ({ key }: AttachmentEntry) => !known!.has(key) && !present!.has(key)
  const added = mine.attachments?.filter(isAdded) ?? []
  if (!now.attachments && added.length === 0) return undefined
  return [...(now.attachments ?? []).filter(entry => !isRemoved(entry)), ...added]
}

/** Lays the user's changes since `before` over the present work order, except for the `given` parts. */
export function layOver(
  now: Written,
  before: Written,
  mine: Written,
  given: readonly Part[] = [],
): Written {
  const changed = new Set(changedParts(before, mine).filter(part => !given.includes(part)))
  const newest = (part: Part) => (changed.has(part) ? mine : now)
  const { assets, executors } = newest('work')
  return {
    title: newest('title').title,
    content: newest('content').content,
    startTime: newest('startTime').startTime,
    estimate: newest('estimate').estimate,
    assets,
    executors,
    attachments: mergedAttachments(now, before, mine),
  }
}

/** The parts that others have changed, too, and differently. Files never clash: both are kept. */
export function clashes(now: Written, before: Written, mine: Written): readonly Part[] {
  const byOthers = new Set(changedParts(before, now))
  const open = new Set(changedParts(now, mine))
  return changedParts(before, mine).filter(
    part => part !== 'attachments' && byOthers.has(part) && open.has(part),
  )
}
