import { StyleSheet } from 'react-native'
import { BottomBar } from '@/app/ui/widgets/BottomBar'
import { Button } from '@/app/ui/widgets/Button'
import { localStr } from '@/modules/inventory-ticket/texts/texts'
import { BarAction } from '@/modules/ticket-kit/detail/BarAction'
import type { nextStep } from '@/modules/ticket-kit/detail/ticketRules'
import type { TicketSteps } from './useTicketSteps'

type Props = {
  readonly next: ReturnType<typeof nextStep>
  readonly steps: TicketSteps
  readonly onApprove: () => void
  readonly onAdd: () => void
  /** Absent where devices are not scanned. */
  readonly onScan?: () => void
}

/** What the user can do next; nothing where the ticket waits for somebody else. */
export function TicketButtons({ next, steps, onApprove, onAdd, onScan }: Props) {
  if (!next) return null
  const button = (step: 'start' | 'submit' | 'approve', text: string, onClick: () => void) => (
    <Button
      testID={`ticket.${step}`}
      text={text}
      isBusy={steps.running === step}
      onClick={onClick}
      style={styles.button}
    />
  )
  return (
    <BottomBar height={60} step={next} style={styles.row}>
      {next === 'begin' &&
        button('start', localStr('lang_ticket_detail_begin_execute'), () => void steps.start())}
      {next === 'finish' && (
        <>
          <BarAction
            testID="ticket.add"
            icon="icon_circle_add"
            text={localStr('lang_ticket_detail_add_device')}
            onPress={onAdd}
          />
          {onScan && (
            <BarAction
              testID="ticket.scan"
              icon="icon_scan"
              text={localStr('lang_ticket_detail_scan_device')}
              onPress={onScan}
            />
          )}
          {button(
            'submit',
            localStr('lang_ticket_detail_submit_ticket'),
            () => void steps.submit(),
          )}
        </>
      )}
      {next === 'approve' && button('approve', localStr('lang_ticket_detail_approved'), onApprove)}
    </BottomBar>
  )
}

// The texts of the actions have room on one line, also on a narrow phone.
const styles = StyleSheet.create({ row: { gap: 8 }, button: { flex: 1 } })
