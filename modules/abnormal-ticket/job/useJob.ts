import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { useKeptDraft } from '@/app/core/session/useKeptDraft'
import { localStr as appText } from '@/app/core/texts/localization'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import type { ShownTicket } from '@/modules/abnormal-ticket/detail/useTicket'
import type { JobSubItem } from '@/app/offline/records/jobRecords'
import type { AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { isOpen } from '@/modules/ticket-kit/detail/ticketRules'
import {
  editCheck,
  editsSince,
  holdsEdits,
  isLeftOut,
  withEdits,
  type JobDraft,
  type JobEdits,
} from './jobEdits'
import { gapsOf } from './jobRules'
import { saveJob } from './saveJob'

const NOTHING: JobEdits = {}
const NO_DRAFT: JobDraft = { edits: NOTHING }

/** The job of a ticket while it is filled in: what the user enters lies over what is loaded. */
export function useJob(
  { id, ticketState, extensionProperties }: AbnormalTicket,
  renew: ShownTicket['renew'],
) {
  const loaded = extensionProperties?.jobFlow
  const { draft = NO_DRAFT, isRead, keep, forget } = useKeptDraft<JobDraft>(`readings ${id}`)
  const isOut = isLeftOut(ticketState, draft)
  useEffect(() => {
    if (!isOut) return
    // A save whose answer got lost has left nothing out.
    if (!holdsEdits(loaded, draft.edits)) modalAlert.alert('', appText('app_job_left_out'))
    forget()
  }, [isOut, loaded, draft, forget])
  const edits = isOpen(ticketState) && !isOut ? draft.edits : NOTHING
  const job = useMemo(() => loaded && withEdits(loaded, edits), [loaded, edits])
  const [isChecked, setChecked] = useState(false)

  const newest = useRef(draft)
  useEffect(() => {
    newest.current = draft
  }, [draft])
  const put = useCallback(
    (next: JobEdits) => {
      const isEmpty = Object.keys(next).length === 0
      newest.current = isEmpty ? NO_DRAFT : { begunAt: ticketState, ...newest.current, edits: next }
      if (isEmpty) forget()
      else keep(newest.current)
    },
    [keep, forget, ticketState],
  )

  /** `item` and `check` are places in the job. */
  const change = useCallback(
    (item: number, check: number, news: Partial<JobSubItem>) =>
      put(editCheck(newest.current.edits, item, check, news)),
    [put],
  )

  async function save(): Promise<boolean> {
    const jobFlow = await saveJob(id, { ...draft, edits })
    if (jobFlow) put(editsSince(edits, newest.current.edits))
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
    giveUp: forget,
    whenFilledIn,
  }
}

export type ShownJob = ReturnType<typeof useJob>
