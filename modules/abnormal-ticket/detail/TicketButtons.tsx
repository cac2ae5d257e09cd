import { Pressable, StyleSheet } from 'react-native'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { BottomBar } from '@/app/ui/widgets/BottomBar'
import { Button } from '@/app/ui/widgets/Button'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import type { nextStep } from '@/modules/ticket-kit/detail/ticketRules'
import type { TicketStep, TicketSteps } from './useTicketSteps'

type Props = {
  readonly next: ReturnType<typeof nextStep>
  readonly isJob: boolean
  readonly steps: TicketSteps
  readonly onWriteLog: () => void
}

const WriteLog = ({ onPress }: { readonly onPress: () => void }) => (
  <Pressable testID="ticket.writeLog" role="button" style={styles.log} onPress={onPress}>
    <FontIcon type="icon_ticket_log" size={20} color={appTheme.vhTextPrimary} />
    <PlainText style={styles.logText} maxFontSizeMultiplier={1.3}>
      {localStr('lang_ticket_detail_write_log')}
    </PlainText>
  </Pressable>
)

/** What the user can do next; nothing where the ticket waits for somebody else. */
export function TicketButtons({ next, isJob, steps, onWriteLog }: Props) {
  if (!next) return null
  const button = (step: TicketStep, text: string, share: number, kind?: 'secondary') => (
    <Button
      testID={`ticket.${step}`}
      kind={kind}
      text={text}
      isBusy={steps.running === step}
      onClick={() => void steps[step]()}
      style={{ flex: share }}
    />
  )
  return (
    <BottomBar
      height={60}
      borderColor={appTheme.vhBorderSplit}
      backgroundColor={appTheme.vhBgContainer}
    >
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
            <WriteLog onPress={onWriteLog} />
          )}
          {button('submit', localStr('lang_ticket_detail_submit_ticket'), isJob ? 1 : 2)}
        </>
      )}
      {next === 'approve' && button('approve', localStr('lang_ticket_detail_approved'), 1)}
    </BottomBar>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    log: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
    logText: { ...textRoles.note, textAlign: 'center', color: appTheme.vhTextPrimary },
  }),
)
