import { useCallback, useEffect, useRef, useState } from 'react'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { isOpen } from '@/modules/ticket-kit/detail/ticketRules'
import type { ShownTicket } from '@/modules/abnormal-ticket/detail/useTicket'
import type { JobFlow, JobSubItem } from '@/modules/abnormal-ticket/records/jobRecords'
import { ticketService } from '@/modules/abnormal-ticket/service/ticketService'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { succeeds } from '@/modules/ticket-kit/dialogs/succeeds'
import { changeCheck, gapsOf, withExceptions } from './jobRules'

/** The job of a ticket while it is filled in. */
export function useJob({ ticket, renew }: ShownTicket) {
  const held = ticket?.extensionProperties?.jobFlow
  // Stays until it is saved, however often the ticket loads meanwhile.
  const [edited, setDraft] = useState<JobFlow | null>(null)
  // Somebody else may have handed the job in.
  const draft = isOpen(ticket?.ticketState) ? edited : null
  const [isChecked, setChecked] = useState(false)
  const job = draft ?? held

  const newest = useRef(held)
  useEffect(() => {
    newest.current = held
  }, [held])

  /** `item` and `check` are places in the job. */
  const change = useCallback((item: number, check: number, news: Partial<JobSubItem>) => {
    const loaded = newest.current
    setDraft(before => {
      const now = before ?? loaded
      return now ? changeCheck(now, item, check, news) : null
    })
  }, [])

  async function save(): Promise<boolean> {
    if (!ticket || !job) return true
    const jobFlow = withExceptions(job)
    if (!(await succeeds(ticketService.saveJob(ticket.id, jobFlow)))) return false
    // What was filled in meanwhile waits for the next save.
    setDraft(now => (now === draft ? null : now))
    renew(now => ({ ...now, extensionProperties: { ...now.extensionProperties, jobFlow } }))
    return true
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

  return { job, isChanged: draft !== null, isChecked, change, save, whenFilledIn }
}

export type ShownJob = ReturnType<typeof useJob>
