import { Pressable, StyleSheet } from 'react-native'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { BottomBar } from '@/app/ui/widgets/BottomBar'
import { Button } from '@/app/ui/widgets/Button'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import type { nextStep } from './ticketRules'
import type { TicketSteps } from './useTicketSteps'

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
  const { running } = steps
  const first = (name: 'ignore' | 'save', text: string, onClick: () => void) => (
    <Button
      testID={`ticket.${name}`}
      kind="secondary"
      text={text}
      isBusy={running === name}
      onClick={onClick}
      style={styles.one}
    />
  )
  const main = (name: 'start' | 'approve' | 'submit', text: string, onClick: () => void) => (
    <Button
      testID={`ticket.${name}`}
      text={text}
      isBusy={running === name}
      onClick={onClick}
      style={name === 'start' || !isJob ? styles.two : styles.one}
    />
  )
  if (!next) return null
  return (
    <BottomBar height={60} backgroundColor={appTheme.vhBgContainer} style={styles.bar}>
      {next === 'begin' && (
        <>
          {first('ignore', localStr('lang_ticket_detail_ignore'), steps.ignore)}
          {main('start', localStr('lang_ticket_detail_begin_execute'), () => void steps.start())}
        </>
      )}
      {next === 'approve' &&
        main('approve', localStr('lang_ticket_detail_approved'), steps.approve)}
      {next === 'finish' && (
        <>
          {isJob ? (
            first('save', localStr('lang_ticket_job_save'), steps.saveJob)
          ) : (
            <WriteLog onPress={onWriteLog} />
          )}
          {main('submit', localStr('lang_ticket_detail_submit_ticket'), steps.submit)}
        </>
      )}
    </BottomBar>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    bar: { columnGap: 12, paddingHorizontal: 16, borderColor: appTheme.vhBorderSplit },
    one: { flex: 1 },
    two: { flex: 2 },
    log: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
    logText: { ...textRoles.note, color: appTheme.vhTextPrimary },
  }),
)
