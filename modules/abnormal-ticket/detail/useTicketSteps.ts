import { Keyboard } from 'react-native'
import { useBusy } from '@/app/core/common/useBusy'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { toast } from '@/app/ui/dialogs/toast'
import type { ShownJob } from '@/modules/abnormal-ticket/job/useJob'
import { isJobTicket } from '@/modules/abnormal-ticket/records/codes'
import type { AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { workOn } from '@/modules/abnormal-ticket/work/ticketWork'
import { askFirst } from '@/modules/ticket-kit/dialogs/askFirst'
import { sayWhyNot } from '@/modules/ticket-kit/dialogs/succeeds'
import { STATE } from '@/modules/ticket-kit/records/codes'
import type { ShownTicket } from './useTicket'

/** The state that each step leads to, and what the user reads then. */
const STEPS = {
  start: [STATE.inProgress, 'lang_ticket_execute_toast'],
  submit: [STATE.submitted, 'lang_ticket_submit_toast'],
  approve: [STATE.completed, 'lang_ticket_close_toast'],
  ignore: [STATE.ignored, 'lang_status_6'],
} as const
const NOTICE_SECONDS = 1.5
const LONG_NOTICE_SECONDS = 3

export type TicketStep = keyof typeof STEPS | 'save'

const say = (text: string, seconds = NOTICE_SECONDS) => toast.showSuccess(text, undefined, seconds)

/** What leads a ticket from one state to the next. */
export function useTicketSteps(ticket: AbnormalTicket, job: ShownJob, renew: ShownTicket['renew']) {
  const { running, run } = useBusy<TicketStep>()
  const isJob = isJobTicket(ticket)

  async function take(step: keyof typeof STEPS): Promise<void> {
    const work = await workOn(ticket.id)
    const result = await work[step](ticket.id)
    if (result.code !== '0') {
      sayWhyNot(result)
      return renew()
    }
    const [ticketState, text] = STEPS[step]
    renew(now => ({ ...now, ticketState }))
    if (step === 'start') {
      // The other text asks for a log, which a job has not.
      say(localStr(isJob ? 'lang_status_2' : text))
    } else if (result.isKept) say(localStr('app_sent_later'), LONG_NOTICE_SECONDS)
    else say(localStr(text))
  }

  async function saveJob(): Promise<void> {
    if (await job.save()) say(localStr('app_saved'))
  }
  async function submitJob(): Promise<void> {
    // Nothing more can be entered until this is over.
    Keyboard.dismiss()
    if (!job.isChanged || (await job.save())) await take('submit')
  }

  return {
    running,
    start: () => run('start', () => take('start')),
    ignore: () =>
      askFirst(
        localStr('lang_ticket_detail_ignore_confirm'),
        localStr('lang_ticket_detail_ignore'),
        () => void run('ignore', () => take('ignore')),
      ),
    approve: () =>
      askFirst(
        localStr('lang_ticket_close_confirm'),
        localStr('lang_ticket_filter_ok'),
        () => void run('approve', () => take('approve')),
      ),
    save: () =>
      job.whenFilledIn(
        localStr('lang_job_save_alert_tip1'),
        localStr('lang_ticket_job_save'),
        () => void run('save', saveJob),
      ),
    submit() {
      if (isJob)
        return job.whenFilledIn(
          localStr('lang_job_save_alert_tip2'),
          localStr('lang_toolbar_submit'),
          () => void run('submit', submitJob),
        )
      if (ticket.ticketLogs?.length) return void run('submit', () => take('submit'))
      modalAlert.alert(localStr('lang_alert_title'), localStr('lang_ticket_submit_invalid'))
    },
  }
}

export type TicketSteps = ReturnType<typeof useTicketSteps>
