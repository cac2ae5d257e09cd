import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { useKeptDraft } from '@/app/core/session/useKeptDraft'
import { localStr as appText } from '@/app/core/texts/localization'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import type { ShownTicket } from '@/modules/abnormal-ticket/detail/useTicket'
import type { JobSubItem } from '@/app/offline/records/jobRecords'
import type { AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { isOpen } from '@/modules/ticket-kit/detail/ticketRules'
import { editCheck, editsSince, withEdits, type JobEdits } from './jobEdits'
import { gapsOf } from './jobRules'
import { saveJob } from './saveJob'

const NOTHING: JobEdits = {}

/** The job of a ticket while it is filled in: what the user enters lies over what is loaded. */
export function useJob(
  { id, ticketState, extensionProperties }: AbnormalTicket,
  renew: ShownTicket['renew'],
) {
  const loaded = extensionProperties?.jobFlow
  const { draft, isRead, keep, forget } = useKeptDraft<JobEdits>(`job ${id}`)
  // Somebody else may have handed the job in.
  const isOver = draft !== undefined && ticketState !== undefined && !isOpen(ticketState)
  useEffect(() => {
    if (!isOver) return
    modalAlert.alert('', appText('app_job_left_out'))
    // They must not lie over newer values if the ticket is sent back.
    forget()
  }, [isOver, forget])
  const edits = (!isOver && draft) || NOTHING
  const job = useMemo(() => loaded && withEdits(loaded, edits), [loaded, edits])
  const [isChecked, setChecked] = useState(false)

  const newest = useRef(NOTHING)
  useEffect(() => {
    newest.current = draft ?? NOTHING
  }, [draft])
  const put = useCallback(
    (next: JobEdits) => {
      newest.current = next
      if (Object.keys(next).length > 0) keep(next)
      else forget()
    },
    [keep, forget],
  )

  /** `item` and `check` are places in the job. */
  const change = useCallback(
    (item: number, check: number, news: Partial<JobSubItem>) =>
      put(editCheck(newest.current, item, check, news)),
    [put],
  )

  async function save(): Promise<boolean> {
    const jobFlow = await saveJob(id, edits)
    if (jobFlow) put(editsSince(edits, newest.current))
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
