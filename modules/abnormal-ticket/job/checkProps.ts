import type { JobSubItem } from '@/app/offline/records/jobRecords'

export type CheckProps = {
  readonly check: JobSubItem
  /** Where it stands in the job, for tests. */
  readonly place: string
  readonly canEdit: boolean
  readonly onResult: (result: boolean | string) => void
}
