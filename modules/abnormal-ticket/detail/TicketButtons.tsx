import { BottomBar } from '@/app/ui/widgets/BottomBar'
import { Button } from '@/app/ui/widgets/Button'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { BarAction } from '@/modules/ticket-kit/detail/BarAction'
import type { nextStep } from '@/modules/ticket-kit/detail/ticketRules'
import type { TicketStep, TicketSteps } from './useTicketSteps'

type Props = {
  readonly next: ReturnType<typeof nextStep>
  readonly isJob: boolean
  readonly steps: TicketSteps
  readonly onWriteLog: () => void
}

/** What the user can do next; nothing where the ticket waits for somebody else. */
export function TicketButtons({ next, isJob, steps, onWriteLog }: Props) {
  if (!next) return null
  const isBusy = steps.running !== null
  const button = (step: TicketStep, text: string, share: number, kind?: 'secondary') => (
    <Button
      testID={`ticket.${step}`}
      kind={kind}
      text={text}
      isBusy={steps.running === step}
      disabled={isBusy && steps.running !== step}
      onClick={() => void steps[step]()}
      style={{ flex: share }}
    />
  )
  return (
    <BottomBar height={60} step={next}>
      {next === 'begin' && (
        <>
          {button('ignore', localStr('lang_ticket_detail_ignore'), 1, 'secondary')}
          {button('start', localStr('lang_ticket_detail_begin_execute'), 2)}
        </>
      )}
      {next === 'finish' && (
        <>
          {isJob ? (
            button('save', localStr('lang_ticket_job_save'), 1, 'secondary')
          ) : (
            <BarAction
              testID="ticket.writeLog"
              icon="icon_ticket_log"
              text={localStr('lang_ticket_detail_write_log')}
              isDisabled={isBusy}
              onPress={onWriteLog}
            />
          )}
          {button('submit', localStr('lang_ticket_detail_submit_ticket'), isJob ? 1 : 2)}
        </>
      )}
      {/* Approving is the only choice, which is meant: nobody sends a ticket back here. */}
      {next === 'approve' && button('approve', localStr('lang_ticket_detail_approved'), 1)}
    </BottomBar>
  )
}
