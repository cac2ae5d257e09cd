import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { useKeptDraft } from '@/app/core/session/useKeptDraft'
import { localStr as appText } from '@/app/core/texts/localization'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import type { ShownTicket } from '@/modules/abnormal-ticket/detail/useTicket'
import type { JobSubItem } from '@/app/offline/records/jobRecords'
import type { AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { isOpen } from '@/modules/ticket-kit/detail/ticketRules'
import { STATE } from '@/modules/ticket-kit/records/codes'
import {
  dueEdits,
  editsSince,
  enter,
  holdsEdits,
  NO_DRAFT,
  readDraft,
  withEdits,
  type JobDraft,
  type JobEdits,
} from './jobEdits'
import { gapsOf } from './jobRules'
import { saveJob } from './saveJob'

const { edits: NOTHING } = NO_DRAFT

/** The job of a ticket while it is filled in: what the user enters lies over what is loaded. */
export function useJob(ticket: AbnormalTicket, renew: ShownTicket['renew']) {
  const { id, ticketState, extensionProperties } = ticket
  const loaded = extensionProperties?.jobFlow
  const {
    draft: kept,
    isRead,
    keep,
    forget,
    giveUp,
  } = useKeptDraft<JobDraft | JobEdits>(`job ${id}`)
  const draft = useMemo(() => readDraft(kept), [kept])
  const newest = useRef(draft)
  useEffect(() => {
    newest.current = draft
  }, [draft])
  const put = useCallback(
    (next: JobDraft) => {
      const isEmpty = Object.keys(next.edits).length === 0
      newest.current = isEmpty ? NO_DRAFT : next
      if (isEmpty) forget()
      else keep(next)
    },
    [keep, forget],
  )

  const due = useMemo(() => dueEdits(ticket, draft), [ticket, draft])
  const isOut = due !== draft.edits
  useEffect(() => {
    if (!isOut) return
    // A save whose answer got lost has left nothing out.
    const isMissing = !holdsEdits(loaded, draft.edits)
    const isTold = ticketState === STATE.completed && draft.knownState === STATE.submitted
    if (isMissing && !isTold) modalAlert.alert('', appText('app_job_left_out'))
    // It may be sent back because they are missing.
    const mayReturn = isMissing && ticketState === STATE.submitted
    put({ ...draft, edits: mayReturn ? draft.edits : due, knownState: ticketState })
  }, [isOut, due, loaded, ticketState, draft, put])
  const edits = isOpen(ticketState) && !isOut ? draft.edits : NOTHING
  const job = useMemo(() => loaded && withEdits(loaded, edits), [loaded, edits])
  const [isChecked, setChecked] = useState(false)

  /** `item` and `check` are places in the job. */
  const change = useCallback(
    (item: number, check: number, news: Partial<JobSubItem>) =>
      put(enter(newest.current, ticket, item, check, news)),
    [put, ticket],
  )

  async function save(): Promise<boolean> {
    const jobFlow = await saveJob(id, { ...draft, edits })
    if (jobFlow) put({ ...newest.current, edits: editsSince(edits, newest.current.edits) })
    renew(now =>
      jobFlow ? { ...now, extensionProperties: { ...now.extensionProperties, jobFlow } } : now,
    )
    return jobFlow !== undefined
  }

  /** Does it when every check is filled in, or else when the user wants to all the same. */
  function whenFilledIn(question: string, yes: string, onYes: () => void): void {
    setChecked(true)
    const { wrong, isComplete } = gapsOf(job ?? { id: 0 })
    if (wrong) return modalAlert.alert(wrong.name ?? '', localStr('lang_job_row_only_number'))
    if (isComplete) return onYes()
    modalAlert.alert(localStr('lang_alert_title'), question, [
      { text: localStr('lang_job_save_alert_button1') },
      { text: yes, onPress: onYes },
    ])
  }

  return {
    ticketId: id,
    job,
    /** Only then nothing that was entered earlier can be overlooked. */
    isReady: isRead,
    isChanged: edits !== NOTHING,
    isChecked,
    change,
    save,
    giveUp,
    whenFilledIn,
  }
}

export type ShownJob = ReturnType<typeof useJob>
