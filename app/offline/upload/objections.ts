import { recordsIn } from '@/app/core/common/actions'
import dayjs from 'dayjs'
import { sameId, type Id } from '@/app/core/common/id'
import type { Fields, RecordForm } from '../recordForms'

/** Closed work orders; completed and ignored abnormal tickets. */
const CLOSED: readonly unknown[] = [3, 50, 60]

const newest = (times: readonly unknown[]) =>
  times
    .map(time => dayjs((time as string | undefined) ?? null))
    .filter(time => time.isValid())
    .reduce<dayjs.Dayjs | null>((last, time) => (last?.isAfter(time) ? last : time), null)

/**
 * What others have done to the ticket since this phone got its copy. The copy's own history tells
 * since when, by the service's clock; the phone's may be wrong.
 */
export function objectionTo(
  form: RecordForm,
  held: Fields | null,
  ticket: Fields,
  user: Id | undefined,
): 'closed' | 'changed' | null {
  const timesOf = (record: Fields | null, isCounted = (_step: Fields) => true) =>
    recordsIn(record, form.history)
      .filter(isCounted)
      .map(step => step[form.changedAt])
  const isByOthers = (step: Fields) => !sameId(step[form.changedBy] as Id, user)

  const last = newest(timesOf(ticket))
  const lastByOthers = newest(timesOf(ticket, isByOthers))
  if (CLOSED.includes(ticket[form.status]) && (!last || last.isSame(lastByOthers))) return 'closed'
  const since = newest(timesOf(held)) ?? newest([held?.DownloadTime])
  return since && lastByOthers?.isAfter(since) ? 'changed' : null
}
