import { holds } from '@/app/core/net/holds'
import { stillDue } from '@/app/core/net/stillDue'
import type { AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'
import type { JobFlow, JobSubItem } from '@/app/offline/records/jobRecords'
import { STATE } from '@/modules/ticket-kit/records/codes'

type CheckEdit = Partial<JobSubItem>

/** What a user has entered in a job and not saved, by the places of item and check: "0.2". */
export type JobEdits = Readonly<Record<string, CheckEdit>>

/** As this phone keeps them. */
export type JobDraft = {
  readonly edits: JobEdits
  /** What the checks held when the user last entered something in them. */
  readonly seen?: JobEdits
  /** The state of the ticket at the last entry, or in which the user read that it lacks the edits. */
  readonly knownState?: number
}

export const NO_DRAFT: JobDraft = { edits: {} }

/** Earlier versions kept the edits alone. */
export const readDraft = (kept: JobDraft | JobEdits = NO_DRAFT): JobDraft =>
  'edits' in kept ? (kept as JobDraft) : { edits: kept }

const placeOf = (item: number, check: number) => `${item}.${check}`

export function editCheck(edits: JobEdits, item: number, check: number, news: CheckEdit): JobEdits {
  const place = placeOf(item, check)
  return { ...edits, [place]: { ...edits[place], ...news } }
}

/** Adds an entry to the draft; `ticket` is as it was loaded. */
export function enter(
  { edits, seen }: JobDraft,
  { ticketState, extensionProperties }: AbnormalTicket,
  item: number,
  check: number,
  news: CheckEdit,
): JobDraft {
  const place = placeOf(item, check)
  return {
    edits: editCheck(edits, item, check, news),
    seen: { ...seen, [place]: entryAt(extensionProperties?.jobFlow, place) },
    knownState: ticketState,
  }
}

/** The job as it is loaded, with the user's entries over it. What they leave alone stays the same object. */
export const withEdits = (job: JobFlow, edits: JobEdits): JobFlow => ({
  ...job,
  mainItems: job.mainItems?.map((item, place) => {
    if (!item.subItems?.some((_, index) => edits[placeOf(place, index)])) return item
    const subItems = item.subItems.map((check, index) => {
      const edit = edits[placeOf(place, index)]
      return edit ? { ...check, ...edit } : check
    })
    return { ...item, subItems }
  }),
})

/** What was entered while `sent` was on its way waits for the next save. */
export const editsSince = (sent: JobEdits, edits: JobEdits): JobEdits =>
  Object.fromEntries(Object.entries(edits).filter(([place, edit]) => edit !== sent[place]))

/** Readings count as numbers, and of a picture its key. */
const KINDS = { numbers: ['result'], pictureKey: 'pictureId' }

/** What users have entered in the check at this place. */
function entryAt(job: JobFlow | null | undefined, place: string): CheckEdit {
  const [item, index] = place.split('.').map(Number)
  const check = job?.mainItems?.[item!]?.subItems?.[index!]
  const { result = null, comment = null, pictures = null } = check ?? {}
  return { result, comment, pictures }
}

/** Whether the service's job shows all that was entered. */
export const holdsEdits = (job: JobFlow | null | undefined, edits: JobEdits): boolean =>
  Object.entries(edits).every(([place, edit]) => holds(entryAt(job, place), edit, KINDS))

/**
 * The edits that still count: the same object, unless somebody else has handed the job in without them,
 * and the user does not know. Once it has come back, those count that fill in what nobody else has.
 */
export function dueEdits(
  { ticketState, extensionProperties }: AbnormalTicket,
  { edits, seen = {}, knownState }: JobDraft,
): JobEdits {
  if (ticketState === knownState) return edits
  if (ticketState === STATE.submitted || ticketState === STATE.completed) return NO_DRAFT.edits
  if (ticketState !== STATE.rejected) return edits
  return stillDue(edits, seen, place => entryAt(extensionProperties?.jobFlow, place), KINDS)
}
