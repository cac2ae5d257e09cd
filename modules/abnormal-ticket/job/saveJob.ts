import type { JobFlow } from '@/app/offline/records/jobRecords'
import { ticketService } from '@/modules/abnormal-ticket/service/ticketService'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { sureChange } from '@/modules/abnormal-ticket/work/sureChange'
import { sayWhyNot, succeeds } from '@/modules/ticket-kit/dialogs/succeeds'
import { resultInTime } from '@/modules/ticket-kit/service/restClient'
import { dueEdits, holdsEdits, withEdits, type JobDraft } from './jobEdits'
import { withExceptions } from './jobRules'

/**
 * Saves what was entered, and answers the job as it is now; if it was not saved, the user knows why.
 * The service takes a job whole only, and others may have filled in their part since it was loaded.
 */
export async function saveJob(ticketId: string, draft: JobDraft): Promise<JobFlow | undefined> {
  const { data: ticket, ...answer } = await resultInTime(ticketService.detail(ticketId))
  const held = ticket?.extensionProperties?.jobFlow
  if (answer.code !== '0' || !held) return void sayWhyNot(answer, localStr('lang_http_no_content'))
  // The page says so once it has loaded the ticket anew.
  if (dueEdits(ticket, draft) !== draft.edits) return undefined

  const { edits } = draft
  const job = withExceptions(withEdits(held, edits))
  const send = () => ticketService.saveJob(ticketId, job)
  const saving = sureChange(ticketId, 'save', send, ({ extensionProperties }) =>
    holdsEdits(extensionProperties?.jobFlow, edits),
  )
  return (await succeeds(saving)) ? job : undefined
}
