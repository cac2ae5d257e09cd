import { holds } from '@/app/core/net/holds'
import type { JobFlow, JobSubItem } from '@/app/offline/records/jobRecords'
import { STATE } from '@/modules/ticket-kit/records/codes'

type CheckEdit = Partial<JobSubItem>

/** What a user has entered in a job and not saved, by the places of item and check: "0.2". */
export type JobEdits = Readonly<Record<string, CheckEdit>>

/** As this phone keeps them. */
export type JobDraft = {
  readonly edits: JobEdits
  /** The state of the ticket when the user began to enter something. */
  readonly begunAt?: number
}

/** Somebody else has handed the job in without these edits. It may have come back since. */
export const isLeftOut = (state: number | undefined, { edits, begunAt }: JobDraft): boolean =>
  Object.keys(edits).length > 0 &&
  (state === STATE.submitted ||
    state === STATE.completed ||
    (state === STATE.rejected && begunAt === STATE.inProgress))

const placeOf = (item: number, check: number) => `${item}.${check}`

export function editCheck(edits: JobEdits, item: number, check: number, news: CheckEdit): JobEdits {
  const place = placeOf(item, check)
  return { ...edits, [place]: { ...edits[place], ...news } }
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

/** Whether the service's job shows all that was entered. */
export function holdsEdits(job: JobFlow | null | undefined, edits: JobEdits): boolean {
  return Object.entries(edits).every(([place, edit]) => {
    const [item, index] = place.split('.').map(Number)
    return holds(job?.mainItems?.[item!]?.subItems?.[index!], edit, KINDS)
  })
}
